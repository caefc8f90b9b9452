/*
 * Holds the saved state of a hero and turns it into the record for the game. The growth rules work
 * on one value made of rank, level and experience, which is read from the three properties and
 * written back as a whole, so feeding and ranking up change them together. Rarity, role and
 * affinity are looked up by Id and not stored.
 */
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

    private SHeroGrowth Growth
    {
        get => new(Rank, Level, Xp);
        set => (Rank, Level, Xp) = value;
    }

    public EHeroRarity Rarity => Config.Rarity;
    public EHeroRole Role => Config.Role;
    public EAffinity Affinity => Config.Affinity;

    public int CountFoodToRankUp => Growth.CountFoodToRankUp;

    public void AddXp(long amount) => Growth = Growth.AddXp(amount);

    public void Eat(Hero[] heroes, int countPotions, bool hasNectar) =>
        AddXp(Growth.GetXpOfFood(heroes.Select(hero => hero.Rank), countPotions, hasNectar));

    public void RankUp()
    {
        Refusal.Unless(Growth.CanRankUp);
        Growth = Growth.RankUp();
    }

    /// <summary>
    /// Weapon takes index 0, so the array must follow the enum's order. Items starts empty and has
    /// to be filled first, as Roster.AddNew does.
    /// </summary>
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
