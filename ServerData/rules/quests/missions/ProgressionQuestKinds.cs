/*
 * Describes the goal of each kind of mission as immutable data. Each class passes its type id, the
 * count to reach, the rewards and the common settings to CProgressionQuestConfig, and itself keeps
 * just the details that narrow the goal, such as a rank, an item type or a stage. Goals that are
 * either done or not pass a fixed count of 1, while the others take the count from the caller.
 * Nothing here tracks progress. Since countXp and index are neighbouring integers in the
 * constructors, swapping them still compiles.
 */
namespace ServerData;

// The kinds of missions. A mission model tells them apart by their class. A filter of none lets everything count.
// A new kind also gets its EProgressionQuestType, a builder in CProgressionQuestsConfig, a picture in MissionPictures.xml,
// and the deeds that count for it in CDeeds.

/// <summary>Win every stage of a chapter or of an item dungeon. The ids of the other game mode are none.</summary>
public sealed class CCompleteDungeonProgressionQuestConfig(
    EGameMode gameMode, ECampaignDifficultyId difficultyId, EItemDungeonId itemDungeonId,
    ECampaignChapterId campaignChapterId, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.CompleteDungeon, 1, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// Decides which ids below have a meaning: difficulty and chapter for the campaign, the item
    /// dungeon id for item dungeons. Read it before any of them.
    /// </summary>
    public EGameMode GameMode { get; } = gameMode;
    public ECampaignDifficultyId DifficultyId { get; } = difficultyId;
    /// <summary>
    /// The constructor takes this before the chapter, while the kind for maximum stars takes the
    /// chapter first. The enumeration types differ, so the compiler catches a swap of typed values.
    /// </summary>
    public EItemDungeonId ItemDungeonId { get; } = itemDungeonId;
    public ECampaignChapterId CampaignChapterId { get; } = campaignChapterId;
}

/// <summary>Win a whole difficulty of the campaign.</summary>
public sealed class CCompleteDifficultyProgressionQuestConfig(
    EProgressionQuestType id, ECampaignDifficultyId difficultyId, int count, IReward[] rewards, int countXp, int index,
    bool hasOverrideHint)
    : CProgressionQuestConfig(id, count, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// Held apart from the kind, because the caller chooses the type id as well. One class can thus
    /// serve several EProgressionQuestType values, and the id has to be read from the base.
    /// </summary>
    public ECampaignDifficultyId DifficultyId { get; } = difficultyId;
}

/// <summary>
/// Has no details of its own, as the goal is just a number: the chain's second mission asks for 5.
/// The class still matters, since it is what tells this kind from the others.
/// </summary>
public sealed class CUseHeroXpPotionsXTimesProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.UseHeroXpPotionsXTimes, count, rewards, countXp, index, hasOverrideHint);

/// <summary>
/// Takes its type id from the caller instead of fixing it. Two missions of this class can therefore
/// differ in id, and the class alone does not say which one is meant.
/// </summary>
public sealed class CSpendEnergyProgressionQuestConfig(
    EProgressionQuestType id, int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(id, count, rewards, countXp, index, hasOverrideHint);

/// <summary>Raise heroes to a rank.</summary>
public sealed class CRankUpHeroXTimesProgressionQuestConfig(
    int rank, int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.RankUpHeroToRankX, count, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// The rank to reach, separate from the base's count of how often it must be done. With rank 4
    /// and count 1, a single rise to rank 4 is asked for.
    /// </summary>
    public int Rank { get; } = rank;
}

/// <summary>
/// The item type and the count make up the whole goal. No rank is kept here, so code that shows or
/// checks this mission cannot read one from it.
/// </summary>
public sealed class CRankUpItemXTimesProgressionQuestConfig(
    EItemType itemType, int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.UpgradeHeroItemOnRankX, count, rewards, countXp, index, hasOverrideHint)
{
    public EItemType ItemType { get; } = itemType;
}

/// <summary>
/// Shares the type id CompleteStage with the item dungeon kind below. Code that branches on the id
/// must also look at the class to know whether dungeonId is a chapter or an item dungeon. The
/// chapter and stage index go to the generic base, and the count is fixed at 1.
/// </summary>
public sealed class CCompleteCampaignStageProgressionQuestConfig(
    ECampaignDifficultyId difficultyId, ECampaignChapterId dungeonId, int stageIndex, IReward[] rewards, int countXp,
    int index, bool hasOverrideHint)
    : CBaseCompleteStageProgressionQuestConfig<ECampaignChapterId>(
        dungeonId, stageIndex, EProgressionQuestType.CompleteStage, 1, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// Kept here and not in the shared base, because the item dungeon kind has no difficulty.
    /// </summary>
    public ECampaignDifficultyId DifficultyId { get; } = difficultyId;
}

/// <summary>
/// Adds nothing to the base but the type argument, which makes dungeonId an EItemDungeonId. A
/// change to the meaning of CompleteStage touches this kind and the campaign one together.
/// </summary>
public sealed class CCompleteItemDungeonsStageProgressionQuestConfig(
    EItemDungeonId dungeonId, int stageIndex, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CBaseCompleteStageProgressionQuestConfig<EItemDungeonId>(
        dungeonId, stageIndex, EProgressionQuestType.CompleteStage, 1, rewards, countXp, index, hasOverrideHint);

/// <summary>
/// Raise heroes to a level, or by so many levels if the level is 0. A filter of none lets every hero count.
/// </summary>
public sealed class CLevelUpHeroXTimesProgressionQuestConfig(
    int level, EHeroId heroId, EHeroRole heroRole, EAffinity affinity, EHeroRarity heroRarity, int count,
    IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.LevelUpHeroXTimes, count, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// Changes how the count is read. With level 25 and count 1, one hero has to reach level 25;
    /// with level 0 and count 10, ten levels have to be gained. Zero is therefore not a level to
    /// reach.
    /// </summary>
    public int Level { get; } = level;
    /// <summary>
    /// This and the three properties below are separate filters, so a mission can set several of
    /// them, such as a role together with an affinity.
    /// </summary>
    public EHeroId HeroId { get; } = heroId;
    public EHeroRole HeroRole { get; } = heroRole;
    public EAffinity Affinity { get; } = affinity;
    public EHeroRarity HeroRarity { get; } = heroRarity;
}

/// <summary>Earn all stars of a stage. The ids of the other game mode are none.</summary>
public sealed class CCompleteStageOnMaxStarsProgressionQuestConfig(
    EGameMode gameMode, ECampaignDifficultyId campaignDifficultyId, ECampaignChapterId campaignChapterId,
    EItemDungeonId itemDungeonId, int stageIndex, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.CompleteStageOnMaxStars, 1, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// Tells which ids to read: the campaign uses difficulty and chapter, item dungeons use the
    /// dungeon id. The stage index belongs to whichever of them applies.
    /// </summary>
    public EGameMode GameMode { get; } = gameMode;
    public ECampaignDifficultyId CampaignDifficultyId { get; } = campaignDifficultyId;
    public ECampaignChapterId CampaignChapterId { get; } = campaignChapterId;
    public EItemDungeonId ItemDungeonId { get; } = itemDungeonId;
    /// <summary>
    /// Counted from zero, so the chain's mission for stage 0 of Chapter1 means its first stage.
    /// </summary>
    public int StageIndex { get; } = stageIndex;
}

/// <summary>Have so many stars in a game mode. The difficulty is none outside the campaign.</summary>
public sealed class CGetXStarsProgressionQuestConfig(
    EGameMode gameMode, ECampaignDifficultyId difficultyId, int countStars, IReward[] rewards, int countXp, int index,
    bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.GetXStars, countStars, rewards, countXp, index, hasOverrideHint)
{
    public EGameMode GameMode { get; } = gameMode;
    public ECampaignDifficultyId DifficultyId { get; } = difficultyId;
    /// <summary>
    /// The same number as the base's count, since the stars themselves are the progress: a goal of
    /// 45 stars has a count of 45. Both come from one parameter, so they cannot drift apart.
    /// </summary>
    public int CountStars { get; } = countStars;
}

public sealed class CUseXScrollsProgressionQuestConfig(
    ECurrencyId scrollId, int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.UseXScrolls, count, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// Scrolls are currencies, so the type accepts any ECurrencyId. The compiler does not stop a
    /// caller from passing one that is no scroll.
    /// </summary>
    public ECurrencyId ScrollId { get; } = scrollId;
}

public sealed class CSummonXHeroesProgressionQuestConfig(
    EHeroRarity heroRarity, int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.SummonXHeroes, count, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// Narrows which summoned heroes count, while the base's count says how many are needed.
    /// </summary>
    public EHeroRarity HeroRarity { get; } = heroRarity;
}

/// <summary>
/// The count is a number of level-ups, not a level to reach: Weapon with 9 asks for nine of them.
/// No target level is kept.
/// </summary>
public sealed class CLevelUpItemXTimesProgressionQuestConfig(
    EItemType itemType, int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.LevelUpItemXTimes, count, rewards, countXp, index, hasOverrideHint)
{
    public EItemType ItemType { get; } = itemType;
}

/// <summary>
/// The count is fixed at 1, so doing this on several days takes several missions, as the chain does
/// by adding it twice. The weekly and hero pass kinds take a count instead.
/// </summary>
public sealed class CCompleteAllDailyQuestsProgressionQuestConfig(
    IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.CompleteAllDailyQuests, 1, rewards, countXp, index, hasOverrideHint);

/// <summary>
/// Keeps no filter, so a mission cannot say which offer it wants. The two kinds further down, for
/// currency and for hero offers, exist for that.
/// </summary>
public sealed class CBuyAnyTraderOfferXTimesProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.BuyAnyTraderOfferXTimes, count, rewards, countXp, index, hasOverrideHint);

/// <summary>
/// Collecting all of them is a single step, hence the fixed count of 1.
/// </summary>
public sealed class CCollectAllPlaytimeRewardsProgressionQuestConfig(
    IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.CollectAllPlaytimeRewards, 1, rewards, countXp, index, hasOverrideHint);

public sealed class CCompleteTutorialSequenceProgressionQuestConfig(
    ETutorialSequenceId tutorialSequenceId, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.CompleteTutorialSequence, 1, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// The one tutorial sequence whose end completes the mission; with a count of 1 there is no
    /// partial progress.
    /// </summary>
    public ETutorialSequenceId TutorialSequenceId { get; } = tutorialSequenceId;
}

public sealed class CCompleteMultiBattleProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.CompleteMultiBattle, count, rewards, countXp, index, hasOverrideHint);

/// <summary>
/// The constructor takes the currency first and then the count, whereas the builder used by the
/// chain is called with the count first.
/// </summary>
public sealed class CBuyCurrencyTraderOfferXTimesProgressionQuestConfig(
    ECurrencyId currencyId, int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.BuyCurrencyTraderOfferXTimes, count, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// What the offer sells, not what it costs: the chain passes HeroXpPotion here and pays the
    /// price of the potions in the mission before.
    /// </summary>
    public ECurrencyId CurrencyId { get; } = currencyId;
}

public sealed class CBuyHeroTraderOfferXTimesProgressionQuestConfig(
    EHeroId heroId, int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.BuyHeroTraderOfferXTimes, count, rewards, countXp, index, hasOverrideHint)
{
    /// <summary>
    /// The hero on sale; the base's count says how many such purchases are needed.
    /// </summary>
    public EHeroId HeroId { get; } = heroId;
}

/// <summary>
/// Only the count sets these missions apart: the chain asks for 3, later 15 and then 25 battles.
/// </summary>
public sealed class CPlayArenaBattlesProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.PlayArenaBattles, count, rewards, countXp, index, hasOverrideHint);

/// <summary>
/// Has neither a count nor details to set, so two missions of this kind can differ only in rewards
/// and the common settings.
/// </summary>
public sealed class CSignInProgressionQuestConfig(IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.SignIn, 1, rewards, countXp, index, hasOverrideHint);

/// <summary>
/// Unlike the daily kind, this takes its count from the caller, so a value above 1 can ask for it
/// repeatedly.
/// </summary>
public sealed class CCompleteAllHeroPassQuestsProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.CompleteAllHeroPassQuests, count, rewards, countXp, index, hasOverrideHint);

public sealed class CUpdateArenaDefenceProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.UpdateArenaDefence, count, rewards, countXp, index, hasOverrideHint);

public sealed class CFinishGrandRitualProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.FinishGrandRitual, count, rewards, countXp, index, hasOverrideHint);

public sealed class CFinishTreasureJourneyProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.FinishTreasureJourney, count, rewards, countXp, index, hasOverrideHint);

public sealed class CRefreshArenaEnemiesProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.RefreshArenaEnemies, count, rewards, countXp, index, hasOverrideHint);

public sealed class CUnlockLeaguePassRewardProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.UnlockLeaguePassReward, count, rewards, countXp, index, hasOverrideHint);

public sealed class CUpgradeRespectProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.UpgradeRespect, count, rewards, countXp, index, hasOverrideHint);

/// <summary>
/// Keeps no league or division, so the goal is a number of advances and not a place to reach.
/// </summary>
public sealed class CAdvanceToHigherLeagueDivisionProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.AdvanceToHigherLeagueDivision, count, rewards, countXp, index, hasOverrideHint);

/// <summary>
/// The caller must pass the count; 1 gives the same shape of goal as the daily kind.
/// </summary>
public sealed class CCompleteAllWeeklyQuestsProgressionQuestConfig(
    int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CProgressionQuestConfig(EProgressionQuestType.CompleteAllWeeklyQuests, count, rewards, countXp, index, hasOverrideHint);
