/*
 * Builds the fixed chain of missions once, in the constructor, and then answers lookups by
 * position. The order of the Add calls is the order of play, so moving a call changes the index of
 * the missions behind it. Several missions lean on their neighbours: one pays out what the next
 * asks the player to spend. Missions that other code must recognise are also kept in properties,
 * which hold the same objects as the list.
 */
using static ServerData.CRewardWords;
using static ServerData.ECampaignChapterId;
using static ServerData.ECampaignDifficultyId;
using static ServerData.ECurrencyId;
using static ServerData.EItemDungeonId;
using static ServerData.EItemType;

namespace ServerData;

/// <summary>The chain of missions, done one after the other. A player always has exactly one of them.</summary>
public sealed partial class CProgressionQuestsConfig
{
    /// <summary>
    /// Used twice on purpose: the first mission pays this many potions and the second asks for that
    /// number to be used, so changing it here keeps the two in step.
    /// </summary>
    public const int FirstHeroLvlUpXpPotionCount = 5;

    private const int XpPerMission = 100;

    /// <summary>
    /// The position in this list is the index GetProgressionQuest takes. An index equal to Count
    /// gives null there, while a negative one throws.
    /// </summary>
    private readonly List<CProgressionQuestConfig> progressionQuests = [];

    public CProgressionQuestsConfig()
    {
        // Stage numbers are indexes from zero, so 2 means the third stage of the chapter.
        FirstLevelUpProgressionQuest = AddCompleteCampaignStageProgressionQuest(
            Normal, Chapter1, 2, rewards: [Currency(HeroXpPotion, FirstHeroLvlUpXpPotionCount)]);
        ProgressionQuestAfterLevelUpProgressionQuest = AddUseHeroXpPotionsXTimesProgressionQuest(FirstHeroLvlUpXpPotionCount);

        // Enough to buy the potions that the next mission asks for.
        var potionCost = CTraderOffersConfig.HeroXpPotionCost.Currency;
        // Pays five times the price of one potion: at a price of 100 the reward would be 500. The
        // 5 here, in the buying mission and in the using mission after it are separate literals
        // and have to change together.
        SecondLevelUpProgressionQuest = AddCompleteCampaignStageProgressionQuest(
            Normal, Chapter1, 6, rewards: [Currency(potionCost.Id, 5 * potionCost.Value)]);
        // A second name for the same object, not another mission in the chain.
        ShowNotificationTutorialProgressionQuest = SecondLevelUpProgressionQuest;

        AddBuyCurrencyTraderOfferXTimesProgressionQuest(5, HeroXpPotion);
        AddUseHeroXpPotionsXTimesProgressionQuest(5);
        AddCompleteCampaignDungeonProgressionQuest(Normal, Chapter1);
        AddCompleteAllDailyQuestsProgressionQuest();
        AddSignInProgressionQuest(rewards: [Currency(Hc, 20)]);
        AddCompleteCampaignStageProgressionQuest(Normal, Chapter2, 6, rewards: [Currency(HeroXpPotion, 6)]);
        AddGetHeroProgressionQuest(1, level: 25, heroRole: EHeroRole.DamageDealer, affinity: EAffinity.Fire);
        RankUpStartProgressionQuest = AddCompleteCampaignDungeonProgressionQuest(
            Normal, Chapter2, rewards: [Currency(HeroXpNectar, 1), new CHeroReward(EHeroId.Yeti), new CHeroReward(EHeroId.Yeti)]);

        RankUpGoToHeroesMenuProgressionQuest = AddRankUpHeroXTimesProgressionQuest(
            1, 3, rewards: [Currency(HeroXpPotion, 10), Currency(Ambrosia3Rank, 3)]);
        AddRankUpHeroXTimesProgressionQuest(1, 4);
        AddPlayArenaBattlesProgressionQuest(3);
        AddCompleteCampaignStageOnMaxStarsProgressionQuest(Normal, Chapter1, 0);
        AddGetCampaignXStarsProgressionQuest(Normal, 45);
        AddCompleteAllDailyQuestsProgressionQuest();

        // Three pairs follow, for weapon, armor and boots: a dungeon stage that pays ore, then a
        // mission to level up an item. Keep each pair together, so that the ore comes before the
        // levelling.
        AddCompleteItemDungeonsStageProgressionQuest(Dungeon1, 0, rewards: [Currency(Ore, 1_500)]);
        AddLevelUpItemXTimesProgressionQuest(Weapon, 9);
        AddCompleteItemDungeonsStageProgressionQuest(Dungeon2, 0, rewards: [Currency(Ore, 1_500)]);
        AddLevelUpItemXTimesProgressionQuest(Armor, 9);
        AddCompleteItemDungeonsStageProgressionQuest(Dungeon3, 0, rewards: [Currency(Ore, 1_500)]);
        // Pays weapon ingots just before the mission that ranks up a weapon, which in turn pays
        // ore before the next weapon levelling.
        AddLevelUpItemXTimesProgressionQuest(Boots, 9, rewards: [Currency(IngotWeapon, 50)]);
        AddRankUpItemXTimesProgressionQuest(1, Weapon, rewards: [Currency(Ore, 3_600)]);
        AddLevelUpItemXTimesProgressionQuest(Weapon, 10);

        AddCompleteCampaignDungeonProgressionQuest(Normal, Chapter3);
        AddCompleteMultiBattleProgressionQuest(5);
        AddRankUpHeroXTimesProgressionQuest(3, 3);
        AddRankUpHeroXTimesProgressionQuest(1, 4);
        AddGetHeroProgressionQuest(1, level: 35, heroRole: EHeroRole.DamageDealer);
        // Same kind, item and count as an earlier mission. Such repeats are separate steps, so
        // tell missions apart by index or object, not by their values.
        AddLevelUpItemXTimesProgressionQuest(Weapon, 10);
        AddLevelUpItemXTimesProgressionQuest(Offhand, 9);
        AddLevelUpItemXTimesProgressionQuest(Helmet, 9);
        AddLevelUpItemXTimesProgressionQuest(Armor, 10);
        AddLevelUpItemXTimesProgressionQuest(Pants, 9);
        AddLevelUpItemXTimesProgressionQuest(Boots, 10);

        AddCompleteCampaignDungeonProgressionQuest(Normal, Chapter4);
        AddGetCampaignXStarsProgressionQuest(Normal, 90);
        // Adds five missions, not one: the third stage of each dungeon in turn.
        AddCompleteStageOfEveryItemDungeon(2);
        AddGetItemDungeonsXStarsProgressionQuest(25);
        AddPlayArenaBattlesProgressionQuest(15);
        AddGetHeroProgressionQuest(1, level: 40, heroRarity: EHeroRarity.Epic, hasOverrideHint: true);
        // Adds six missions in the order of the array. The cast gives the collection expression a
        // type, without which foreach could not run over it.
        foreach (var itemType in (EItemType[])[Weapon, Offhand, Helmet, Armor, Pants, Boots])
            AddLevelUpItemXTimesProgressionQuest(itemType, 30);

        AddCompleteCampaignDungeonProgressionQuest(Normal, Chapter7);
        AddGetCampaignXStarsProgressionQuest(Normal, 150);
        AddCompleteStageOfEveryItemDungeon(4);
        AddGetItemDungeonsXStarsProgressionQuest(50);
        AddPlayArenaBattlesProgressionQuest(25);
        AddCompleteCampaignDungeonProgressionQuest(Hard, Chapter7);
        AddCompleteCampaignDungeonProgressionQuest(Nightmare, Chapter7);
        // Being the last, this mission sets the kind that IsLastProgressionQuest compares with.
        // Appending another kind after it changes that answer.
        AddCompleteCampaignDungeonProgressionQuest(Hell, Chapter7);
    }

    /// <summary>
    /// A read-only view of the list itself, not a copy.
    /// </summary>
    public IReadOnlyList<CProgressionQuestConfig> ProgressionQuests => progressionQuests;

    /// <summary>Lessons of the tutorial begin at this mission and the others with a name.</summary>
    public CProgressionQuestConfig FirstLevelUpProgressionQuest { get; }

    public CProgressionQuestConfig ProgressionQuestAfterLevelUpProgressionQuest { get; }
    public CProgressionQuestConfig SecondLevelUpProgressionQuest { get; }
    public CProgressionQuestConfig ShowNotificationTutorialProgressionQuest { get; }
    /// <summary>
    /// Holds the mission rather than its index, so it stays right when missions are inserted before
    /// it.
    /// </summary>
    public CProgressionQuestConfig RankUpStartProgressionQuest { get; }
    public CProgressionQuestConfig RankUpGoToHeroesMenuProgressionQuest { get; }

    /// <summary>Null after the last mission.</summary>
    public CProgressionQuestConfig? GetProgressionQuest(int index) => index < progressionQuests.Count ? progressionQuests[index] : null;

    /// <summary>
    /// Needs a chain that is not empty; the constructor sees to that.
    /// </summary>
    public CProgressionQuestConfig GetFirstProgressionQuest() => progressionQuests[0];

    /// <summary>
    /// The chapter missions share the last one's kind, so compare the object or index, not the
    /// kind, to learn whether the chain is at its end.
    /// </summary>
    public CProgressionQuestConfig GetLastProgressionQuest() => progressionQuests[^1];

    /// <summary>Compares kinds only: earlier missions may be of the last one's kind.</summary>
    public bool IsLastProgressionQuest(EProgressionQuestType type) => GetLastProgressionQuest().Id == type;

    /// <summary>
    /// Gives every dungeon the same stage index, with the default rewards of the builder.
    /// </summary>
    private void AddCompleteStageOfEveryItemDungeon(int stageIndex)
    {
        // Steps through the numeric values of the enumeration, so Dungeon1 to Dungeon5 must stay
        // consecutive. A member placed between them would get a mission too.
        for (var dungeonId = Dungeon1; dungeonId <= Dungeon5; dungeonId++)
            AddCompleteItemDungeonsStageProgressionQuest(dungeonId, stageIndex);
    }
}
