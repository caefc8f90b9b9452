namespace ServerData;

/// <summary>How far a hero has grown. Experience brings levels up to the last one of the rank, and from there the next rank begins.</summary>
/// <param name="Xp">Within the level.</param>
public readonly record struct SHeroGrowth(int Rank, int Level, long Xp)
{
    private static CHeroesConfig Rules => CGameValuesConfig.Heroes;

    /// <summary>The last one of the rank.</summary>
    public int MaxLevel => Rules.GetMaxLevelByRank(Rank);

    public bool IsMaxLevel => Level >= MaxLevel;
    public bool CanRankUp => IsMaxLevel && Rank < CHeroesConfig.MaxRank;

    /// <summary>How many heroes of the same rank the next one takes, or ambrosia in their place.</summary>
    public int CountFoodToRankUp => Rules.UpgradeRankConfigs[Rank].FoodCount;

    /// <summary>What is missing to the last level of the rank.</summary>
    public long XpToMaxLevel
    {
        get
        {
            var sum = 0L;
            for (var level = Level; level < MaxLevel; level++)
                sum += XpOf(level);
            return Xp < sum ? sum - Xp : sum;
        }
    }

    /// <summary>The experience that finishes a level.</summary>
    public static long XpOf(int level) => (long)Rules.XpForLevel.LevelValue(level + 1);

    /// <summary>What the hero gets out of its food.</summary>
    /// <param name="ranks">Those of the heroes that it consumes.</param>
    /// <param name="hasNectar">It brings whatever is missing to the last level of the rank.</param>
    public long GetXpOfFood(IEnumerable<int> ranks, int countPotions, bool hasNectar)
    {
        var xp = (long)countPotions * CGameValuesConfig.XpPotionXp + ranks.Sum(rank => (long)CGameValuesConfig.XpPerHero.LevelValue(rank));
        return hasNectar ? Math.Max(xp, XpToMaxLevel) : xp;
    }

    /// <summary>What goes beyond the last level of the rank is lost.</summary>
    public SHeroGrowth AddXp(long amount)
    {
        var (next, left) = (this, amount);
        while (!next.IsMaxLevel && left >= XpOf(next.Level) - next.Xp)
        {
            left -= XpOf(next.Level) - next.Xp;
            next = next with { Level = next.Level + 1, Xp = next.Level + 1 < MaxLevel ? 0 : next.Xp };
        }

        // The last level counts the whole amount on top of what was there before.
        return next with { Xp = next.IsMaxLevel ? Math.Min(next.Xp + amount, XpOf(next.Level)) : next.Xp + left };
    }

    /// <summary>Whoever calls it has asked whether the hero can.</summary>
    public SHeroGrowth RankUp() => new(Rank + 1, Rules.GetStartLevelByRank(Rank + 1), 0);
}
