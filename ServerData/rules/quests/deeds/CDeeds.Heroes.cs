using static ServerData.EDailyQuestId;

namespace ServerData;

// What is done for heroes and their items.
public static partial class CDeeds
{
    /// <summary>Heroes have come out of scrolls.</summary>
    /// <param name="scroll">The price of a single summon.</param>
    public static CDeed HeroesSummoned(IReadOnlyCollection<EHeroRarity> rarities, SCurrency scroll) => new()
    {
        Daily = [SummonHeroXTimes],
        Weekly = [EWeeklyQuestId.SummonHeroXTimes],
        Monthly = [EMonthlyQuestId.SummonHeroXTimes],
        Count = rarities.Count,
        Mission = mission => mission switch
        {
            CSummonXHeroesProgressionQuestConfig wanted => rarities.Count(rarity => wanted.HeroRarity.Takes(rarity)),
            CUseXScrollsProgressionQuestConfig wanted when wanted.ScrollId.Takes(scroll.Id) => scroll.Value,
            _ => null,
        },
    };

    /// <summary>A hero is the player's now, wherever it came from.</summary>
    public static CDeed HeroJoined(EHeroRarity rarity) => new()
    {
        HeroPass = quest => quest is CGetHeroRarityHeroPassQuestConfig wanted && wanted.Rarity.Takes(rarity) ? 1 : 0,
    };

    /// <summary>A hero was trained in its own menu, even if that was not enough for a level.</summary>
    public static CDeed HeroTrained(EHeroId id, int oldLevel, int newLevel, int countPotions) => new()
    {
        Daily = [LevelUpHeroXTimes],
        Weekly = [EWeeklyQuestId.LevelUpHeroXTimes],
        Monthly = [EMonthlyQuestId.LevelUpHeroXTimes],
        Count = newLevel - oldLevel,
        Mission = mission => mission is CUseHeroXpPotionsXTimesProgressionQuestConfig ? countPotions : CountLevels(mission, id, oldLevel, newLevel),
        HeroPass = quest => quest is CLevelUpHeroHeroPassQuestConfig wanted && Fits(id, wanted.Role, wanted.Rarity, wanted.Affinity)
            ? newLevel - oldLevel
            : 0,
    };

    /// <summary>A hero has gained experience in a fight.</summary>
    public static CDeed HeroFought(EHeroId id, int oldLevel, int newLevel) => new() { Mission = mission => CountLevels(mission, id, oldLevel, newLevel) };

    public static CDeed HeroRankedUp(EHeroId id, int newRank) => new()
    {
        Weekly = newRank == 4 ? [EWeeklyQuestId.RankUpHeroToRank4] : [],
        Monthly = newRank == 5 ? [EMonthlyQuestId.RankUpHeroToRank5] : [],
        Mission = mission => mission is CRankUpHeroXTimesProgressionQuestConfig wanted && wanted.Rank == newRank ? 1 : null,
        HeroPass = quest => quest is CRankUpHeroHeroPassQuestConfig wanted && Fits(id, wanted.Role, wanted.Rarity, wanted.Affinity) ? 1 : 0,
    };

    public static CDeed ItemLeveledUp(EItemType itemType, int levels) => new()
    {
        Daily = [LevelUpItemXTimes],
        Count = levels,
        Mission = mission => mission is CLevelUpItemXTimesProgressionQuestConfig wanted && wanted.ItemType.Takes(itemType) ? levels : null,
        HeroPass = quest => quest is CLevelUpItemHeroPassQuestConfig wanted && wanted.ItemType.Takes(itemType) ? levels : 0,
    };

    /// <param name="ranks">How many at once. Only the hero pass counts each of them.</param>
    public static CDeed ItemRankedUp(EItemType itemType, int newRank, int ranks) => new()
    {
        Weekly = [EWeeklyQuestId.RankUpItemXTimes],
        Monthly = newRank == CItemsConfig.MaxRank ? [EMonthlyQuestId.RankUpItemToRank6] : [],
        Mission = mission => mission is CRankUpItemXTimesProgressionQuestConfig wanted && wanted.ItemType.Takes(itemType) ? 1 : null,
        HeroPass = quest => quest is CRankUpItemHeroPassQuestConfig wanted && wanted.ItemType.Takes(itemType) ? ranks : 0,
    };

    /// <summary>A mission for a certain level counts once, when a hero reaches it.</summary>
    private static int? CountLevels(CProgressionQuestConfig mission, EHeroId id, int oldLevel, int newLevel)
    {
        if (mission is not CLevelUpHeroXTimesProgressionQuestConfig wanted
            || !wanted.HeroId.Takes(id) || !Fits(id, wanted.HeroRole, wanted.HeroRarity, wanted.Affinity))
        {
            return null;
        }
        if (wanted.Level <= 0)
            return newLevel - oldLevel;
        return newLevel >= wanted.Level && oldLevel <= wanted.Level ? 1 : null;
    }

    private static bool Fits(EHeroId id, EHeroRole role, EHeroRarity rarity, EAffinity affinity)
    {
        var hero = CGameValuesConfig.Heroes.GetHeroConfig(id);
        return role.Takes(hero.Role) && rarity.Takes(hero.Rarity) && affinity.Takes(hero.Affinity);
    }
}
