using ServerData;

namespace Server;

/// <summary>A hero of a player.</summary>
public sealed class Hero
{
    public int Uid { get; set; }
    public EHeroId Id { get; set; }
    public int Rank { get; set; }
    public int Level { get; set; }
    public long Xp { get; set; }

    /// <summary>One for each slot, in the order of <see cref="EItemType"/>.</summary>
    public Item[] Items { get; set; } = [];

    private CHeroConfig Config => CGameValuesConfig.Heroes.GetHeroConfig(Id);
    private long MaxXp => Config.GetMaxXp(Level);
    private int MaxLevel => CGameValuesConfig.Heroes.GetMaxLevelByRank(Rank);

    public EHeroRarity Rarity => Config.Rarity;
    public EHeroRole Role => Config.Role;
    public EAffinity Affinity => Config.Affinity;
    public bool IsMaxLevel => Level >= MaxLevel;

    /// <summary>What is missing until the last level of the rank.</summary>
    public long XpToMaxLevel
    {
        get
        {
            var sum = Enumerable.Range(Level, MaxLevel - Level).Sum(level => (long)(int)Config.GetMaxXp(level));
            return Xp < sum ? sum - Xp : sum;
        }
    }

    /// <summary>What goes beyond the last level of the rank is lost.</summary>
    public void AddXp(long amount)
    {
        var left = amount;
        while (!IsMaxLevel && left >= MaxXp - Xp)
        {
            left -= MaxXp - Xp;
            Level++;
            if (!IsMaxLevel)
                Xp = 0;
        }

        // The last level counts the whole amount on top of what was there before. The game reckons in the same way.
        Xp = IsMaxLevel ? Math.Min(Xp + amount, MaxXp) : Xp + left;
    }

    public void RankUp()
    {
        Refusal.Unless(IsMaxLevel && Rank < CHeroesConfig.MaxRank);
        Rank++;
        Level = CGameValuesConfig.Heroes.GetStartLevelByRank(Rank);
        Xp = 0;
    }

    public Item ItemOf(EItemType type) => Items[type - EItemType.Weapon];

    public CHeroTransportData ToRecord() => new(
        Uid, Id, Rank, Level, Xp, [.. Config.Skills.Select(skill => new CSkillTransportData(skill, 1))],
        new CEquipmentTransportData(type => ItemOf(type).ToRecord(type)));
}

/// <summary>One piece of a hero's equipment.</summary>
public sealed class Item
{
    public int Rank { get; set; } = 1;
    public int Level { get; set; } = 1;

    public CItemTransportData ToRecord(EItemType type) => new(type, Rank, Level);
}
