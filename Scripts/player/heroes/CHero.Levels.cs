using ServerData;

namespace Client;

/// <summary>How a hero grows. None of this refreshes its stats.</summary>
public sealed partial class CHero
{
    /// <summary>The highest level of the rank.</summary>
    public int MaxLvl => Growth.MaxLevel;

    public bool IsMaxLevel => Growth.IsMaxLevel;

    /// <inheritdoc cref="SHeroGrowth.CountFoodToRankUp"/>
    public int CountFoodToRankUp => Growth.CountFoodToRankUp;

    /// <summary>The experience that finishes the level.</summary>
    public long MaxXp => GetMaxXpByLevel(Level);

    /// <summary>Rank, level and experience together.</summary>
    public SHeroGrowth Growth
    {
        get => new(Rank, Level, Xp);
        private set => (Rank, Level, Xp) = value;
    }

    public long GetMaxXpByLevel(int level) => HeroConfig.GetMaxXp(level);

    public bool CanLevelUp() => !IsMaxLevel;

    public void AddXp(long amount) => Growth = Growth.AddXp(amount);

    /// <summary>Takes back what <see cref="AddXp"/> has shown as a preview.</summary>
    public void RemoveXp(long amount)
    {
        if (IsMaxLevel)
            Level--;

        amount = Math.Max(amount, 0);
        while (amount >= Xp)
        {
            amount -= Xp;
            Xp = 0;
            if (amount == 0 || Level <= StartLevel)
                return;

            Level--;
            Xp = (int)MaxXp;
        }
        Xp -= amount;
    }

    /// <summary>The level that so much experience would lead to.</summary>
    public int ForecastNewLevel(long amount) => Growth.AddXp(amount).Level;

    /// <summary>What is missing to the highest level of the rank.</summary>
    public int GetRemainingXpToRankUp() => (int)Growth.XpToMaxLevel;

    /// <summary>The caller has been paid for it.</summary>
    public bool TryToRankUp()
    {
        if (!Growth.CanRankUp)
            return false;

        Growth = Growth.RankUp();
        return true;
    }
}
