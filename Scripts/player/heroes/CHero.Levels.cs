using ServerData;

namespace Client;

/// <summary>How a hero grows. None of this refreshes its stats.</summary>
public sealed partial class CHero
{
    /// <summary>The highest level of the rank.</summary>
    public int MaxLvl => CGameValuesConfig.Heroes.GetMaxLevelByRank(Rank);

    public bool IsMaxLevel => Level >= MaxLvl;

    /// <summary>The experience that finishes the level.</summary>
    public long MaxXp => GetMaxXpByLevel(Level);

    public long GetMaxXpByLevel(int level) => HeroConfig.GetMaxXp(level);

    public bool CanLevelUp() => Level < MaxLvl;

    /// <summary>At the highest level of the rank a full bar is all that the hero can hold; the rest is lost.</summary>
    public void AddXp(long amount)
    {
        var remaining = amount;
        while (remaining >= MaxXp - Xp)
        {
            remaining -= MaxXp - Xp;
            if (IsMaxLevel)
                break;

            Level++;
            if (!IsMaxLevel)
                Xp = 0;
        }
        Xp += Level == MaxLvl ? Math.Min(amount, MaxXp - Xp) : remaining;
    }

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
    public int ForecastNewLevel(long amount)
    {
        var level = Level;
        var xp = Xp;
        while (level < MaxLvl && amount >= GetMaxXpByLevel(level) - xp)
        {
            amount -= GetMaxXpByLevel(level) - xp;
            level++;
            if (level < MaxLvl)
                xp = 0;
        }
        return level;
    }

    /// <summary>What is missing to the highest level of the rank.</summary>
    public int GetRemainingXpToRankUp()
    {
        var sum = 0;
        for (var level = Level; level < MaxLvl; level++)
            sum += (int)GetMaxXpByLevel(level);
        return Xp < sum ? sum - (int)Xp : sum;
    }

    /// <summary>The caller has been paid for it.</summary>
    public bool TryToRankUp()
    {
        if (!IsMaxLevel || Rank >= CHeroesConfig.MaxRank)
            return false;

        Rank++;
        Level = CGameValuesConfig.Heroes.GetStartLevelByRank(Rank);
        Xp = 0;
        return true;
    }
}
