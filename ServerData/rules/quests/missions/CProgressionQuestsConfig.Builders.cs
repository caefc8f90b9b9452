/*
 * Builds the chain of missions: a builder wraps its arguments in a config object and passes it to
 * Add, which appends it to progressionQuests. The index comes from NextIndex, the length of the
 * list before the append, so a call inserted in the middle shifts the index of the missions after
 * it. Rewards left out become an empty array, and experience left out becomes XpPerMission.
 * Progress is not decided here: the deeds in CDeeds test the type of the config and the values
 * stored in it, so a new kind of mission also needs a deed that recognises it.
 */
namespace ServerData;

// One builder for each kind of mission. They append to the chain, so the order of their calls is the order of the missions.
public sealed partial class CProgressionQuestsConfig
{
    /// <summary>
    /// CDeeds.CampaignStageWon compares difficulty, chapter and stage index for equality, so None
    /// is no wildcard here. The index counts from 0: the third stage of a chapter is 2.
    /// </summary>
    public CProgressionQuestConfig AddCompleteCampaignStageProgressionQuest(
        ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int stageIndex, int playerXp = XpPerMission,
        IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CCompleteCampaignStageProgressionQuestConfig(
            difficultyId, chapterId, stageIndex, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Matched by dungeon and stage index together in CDeeds.ItemDungeonStageWon; the number of
    /// stars does not matter.
    /// </summary>
    public void AddCompleteItemDungeonsStageProgressionQuest(
        EItemDungeonId dungeonId, int stageIndex, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CCompleteItemDungeonsStageProgressionQuestConfig(
            dungeonId, stageIndex, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Moves when a stage is won while the whole chapter counts as completed on this difficulty.
    /// The item dungeon is None because the config type is shared with item dungeons, and the game
    /// mode tells the two apart.
    /// </summary>
    public CProgressionQuestConfig AddCompleteCampaignDungeonProgressionQuest(
        ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId, int playerXp = XpPerMission,
        IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CCompleteDungeonProgressionQuestConfig(
            EGameMode.Campaign, difficultyId, EItemDungeonId.None, chapterId, rewards ?? [], playerXp, NextIndex,
            hasOverrideHint));

    /// <summary>
    /// Only the item dungeon is compared for this game mode, so difficulty and chapter are filled
    /// with None.
    /// </summary>
    public void AddCompleteItemDungeonsDungeonProgressionQuest(
        EItemDungeonId itemDungeonId, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CCompleteDungeonProgressionQuestConfig(
            EGameMode.ItemDungeons, ECampaignDifficultyId.None, itemDungeonId, ECampaignChapterId.None, rewards ?? [],
            playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Counts potions, not levels: training that uses 3 potions adds 3 even if the hero gains no
    /// level. Experience from fights does not move it.
    /// </summary>
    public CProgressionQuestConfig AddUseHeroXpPotionsXTimesProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CUseHeroXpPotionsXTimesProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// The config takes rank before count, the reverse of this method. Both are int, so the
    /// compiler would not notice a swap. The rank must equal the new one: with rank 4, a hero going
    /// from 4 to 5 adds nothing.
    /// </summary>
    public CProgressionQuestConfig AddRankUpHeroXTimesProgressionQuest(
        int taskCount, int rank, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CRankUpHeroXTimesProgressionQuestConfig(rank, taskCount, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// A deed adds 1 however many ranks the item gained at once, unlike the hero pass, which counts
    /// the ranks. The default value of the item type accepts all types.
    /// </summary>
    public void AddRankUpItemXTimesProgressionQuest(
        int taskCount, EItemType type, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CRankUpItemXTimesProgressionQuestConfig(type, taskCount, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Counts levels, so raising an item by 3 levels in one go adds 3. The item type is filtered as
    /// in the rank mission, but here it comes before the count.
    /// </summary>
    public void AddLevelUpItemXTimesProgressionQuest(
        EItemType itemType, int count, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CLevelUpItemXTimesProgressionQuestConfig(itemType, count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>One hero must reach the level.</summary>
    public void AddGetHeroProgressionQuest(
        int taskCount, int playerXp = XpPerMission, IReward[]? rewards = null, int level = 0, EHeroId heroId = EHeroId.None,
        EHeroRole heroRole = EHeroRole.None, EAffinity affinity = EAffinity.None, EHeroRarity heroRarity = EHeroRarity.None,
        bool hasOverrideHint = false) =>
        Add(new CLevelUpHeroXTimesProgressionQuestConfig(
            level, heroId, heroRole, affinity, heroRarity, taskCount, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>Every level that a hero gains counts.</summary>
    public void AddLevelUpHeroXTimesProgressionQuest(
        int taskCount, int playerXp = XpPerMission, IReward[]? rewards = null, EHeroId heroId = EHeroId.None,
        EHeroRole heroRole = EHeroRole.None, EAffinity affinity = EAffinity.None, EHeroRarity heroRarity = EHeroRarity.None) =>
        AddGetHeroProgressionQuest(taskCount, playerXp, rewards, 0, heroId, heroRole, affinity, heroRarity);

    /// <summary>
    /// Compares the stars that the stage has now with CGameModeConfig.MaxStarsCount, so the stars
    /// need not all come from the latest win.
    /// </summary>
    public void AddCompleteCampaignStageOnMaxStarsProgressionQuest(
        ECampaignDifficultyId difficultyId, ECampaignChapterId campaignChapterId, int stageIndex,
        int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CCompleteStageOnMaxStarsProgressionQuestConfig(
            EGameMode.Campaign, difficultyId, campaignChapterId, EItemDungeonId.None, stageIndex, rewards ?? [],
            playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Difficulty and chapter are unused in this mode. The stage index counts from 0 inside the
    /// item dungeon.
    /// </summary>
    public void AddCompleteItemDungeonsStageOnMaxStarsProgressionQuest(
        EItemDungeonId itemDungeonId, int stageIndex, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CCompleteStageOnMaxStarsProgressionQuestConfig(
            EGameMode.ItemDungeons, ECampaignDifficultyId.None, ECampaignChapterId.None, itemDungeonId, stageIndex,
            rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Adds up only newly gained stars: improving a stage from 1 star to 3 adds 2. The difficulty
    /// must match exactly, so stars from another difficulty are not counted.
    /// </summary>
    public void AddGetCampaignXStarsProgressionQuest(
        ECampaignDifficultyId difficultyId, int countStars, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CGetXStarsProgressionQuestConfig(
            EGameMode.Campaign, difficultyId, countStars, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// The difficulty has to be None, because StarsEarned compares it together with the mode and
    /// receives None outside the campaign. Stars from all item dungeons count together.
    /// </summary>
    public void AddGetItemDungeonsXStarsProgressionQuest(
        int countStars, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CGetXStarsProgressionQuestConfig(
            EGameMode.ItemDungeons, ECampaignDifficultyId.None, countStars, rewards ?? [], playerXp, NextIndex,
            hasOverrideHint));

    /// <summary>
    /// The scroll is checked with CFilter.Takes, so None accepts whichever currency paid for the
    /// summon.
    /// </summary>
    public void AddUseXScrollsProgressionQuest(
        ECurrencyId scrollId, int count, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CUseXScrollsProgressionQuestConfig(scrollId, count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Counts only the summoned heroes that pass the rarity filter: 10 heroes with 3 of the wanted
    /// rarity add 3, while None adds all 10.
    /// </summary>
    public void AddSummonXHeroesProgressionQuest(
        EHeroRarity heroRarity, int count, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CSummonXHeroesProgressionQuestConfig(heroRarity, count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// The currency is what the offer gives, not what it costs. It is compared for equality,
    /// without the wildcard of CFilter.
    /// </summary>
    public void AddBuyCurrencyTraderOfferXTimesProgressionQuest(
        int count, ECurrencyId currencyId, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CBuyCurrencyTraderOfferXTimesProgressionQuestConfig(
            currencyId, count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// None accepts an offer of any hero, but an offer without a hero never counts.
    /// </summary>
    public void AddBuyHeroTraderOfferXTimesProgressionQuest(
        int count, EHeroId heroId, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CBuyHeroTraderOfferXTimesProgressionQuestConfig(
            heroId, count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Takes no count from the caller; the lesson must be exactly the one given.
    /// </summary>
    public void AddCompleteTutorialSequenceProgressionQuest(
        ETutorialSequenceId tutorialSequenceId, int playerXp = XpPerMission, IReward[]? rewards = null,
        bool hasOverrideHint = false) =>
        Add(new CCompleteTutorialSequenceProgressionQuestConfig(
            tutorialSequenceId, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Moved by CDeeds.DayClaimed, so taking the reward counts, not completing the last quest of
    /// the day.
    /// </summary>
    public void AddCompleteAllDailyQuestsProgressionQuest(
        int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CCompleteAllDailyQuestsProgressionQuestConfig(rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    public void AddSignInProgressionQuest(
        int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CSignInProgressionQuestConfig(rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Single playtime rewards do not move it; it waits for AllPlayTimeRewardsClaimed.
    /// </summary>
    public void AddCollectAllPlaytimeRewardsProgressionQuest(
        int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CCollectAllPlaytimeRewardsProgressionQuestConfig(rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    public void AddBuyAnyTraderOfferXTimesProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CBuyAnyTraderOfferXTimesProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Each fight of the series counts 1 when it starts, so a series of 5 fights adds 5.
    /// </summary>
    public void AddCompleteMultiBattleProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CCompleteMultiBattleProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Counts arena fights as they start, whether they are won or lost.
    /// </summary>
    public void AddPlayArenaBattlesProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CPlayArenaBattlesProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    public void AddCompleteAllHeroPassQuestsProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CCompleteAllHeroPassQuestsProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    public void AddUpdateArenaDefenceProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CUpdateArenaDefenceProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    public void AddFinishGrandRitualProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CFinishGrandRitualProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    public void AddFinishTreasureJourneyProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CFinishTreasureJourneyProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    public void AddRefreshArenaEnemiesProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CRefreshArenaEnemiesProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Only tiers of the league pass count. The repeating rewards behind the last tier are reported
    /// through InfinityRewardsUnlocked, which passes a mission function that returns null.
    /// </summary>
    public void AddUnlockLeaguePassRewardProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CUnlockLeaguePassRewardProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// The affinity bought does not matter, although the hero pass quest for the same deed filters
    /// by it.
    /// </summary>
    public void AddUpgradeRespectProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CUpgradeRespectProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Staying in the highest division counts as well as a promotion, since LeagueWon reports both.
    /// </summary>
    public void AddAdvanceToHigherLeagueDivisionProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CAdvanceToHigherLeagueDivisionProgressionQuestConfig(
            count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Counts weekly rewards taken, through WeekClaimed. Unlike the daily mission, it lets the
    /// caller set how many are needed.
    /// </summary>
    public void AddCompleteAllWeeklyQuestsProgressionQuest(
        int count, int playerXp = XpPerMission, IReward[]? rewards = null, bool hasOverrideHint = false) =>
        Add(new CCompleteAllWeeklyQuestsProgressionQuestConfig(count, rewards ?? [], playerXp, NextIndex, hasOverrideHint));

    /// <summary>
    /// Read while the config is being constructed, before Add runs, so the first mission gets 0 and
    /// the index equals the position it is about to take in the list.
    /// </summary>
    private int NextIndex => progressionQuests.Count;

    /// <summary>
    /// Returns the same instance that it stored, so a builder can hand the new mission to its
    /// caller; the void builders drop it.
    /// </summary>
    private CProgressionQuestConfig Add(CProgressionQuestConfig progressionQuest)
    {
        progressionQuests.Add(progressionQuest);
        return progressionQuest;
    }
}
