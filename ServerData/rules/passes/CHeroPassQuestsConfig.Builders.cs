/*
 * Creates the quests of the hero pass, with one method for each kind. A builder passes its rewards
 * through WithMedals, picks the class that can hold its filter, and returns the new quest. In
 * spite of their names the builders put the quest in no list; the caller has to keep the result.
 * The state they change is CountPremiumRewards, which goes up with each quest that is not free,
 * and the rewards list when one is passed.
 */
using static ServerData.CRewardWords;

namespace ServerData;

// One builder for each kind of quest. Every quest pays medals, which its builder appends to the given rewards.
public sealed partial class CHeroPassQuestsConfig
{
    /// <summary>Its count stands for all other quests that the player has.</summary>
    public CBaseHeroPassQuestConfig AddCompleteAllQuestsQuest(
        int countMedals, bool isFree, List<IReward>? rewards = null) =>
        new CBaseHeroPassQuestConfig(
            EHeroPassQuestId.CompleteAllQuests, -5, WithMedals(rewards, countMedals, isFree), isFree);

    /// <summary>
    /// The count is fixed at 1, so only medals, access and extra rewards can differ between two
    /// such quests.
    /// </summary>
    public CBaseHeroPassQuestConfig AddCompleteDailyQuestsQuest(
        int countMedals, bool isFree, List<IReward>? rewards = null) =>
        new CBaseHeroPassQuestConfig(
            EHeroPassQuestId.CompleteDailyQuests, 1, WithMedals(rewards, countMedals, isFree), isFree);

    /// <summary>
    /// Carries two filters, one for the hero and one for the currency of the offer.
    /// </summary>
    public CBaseHeroPassQuestConfig AddBuyOfferInTraderQuest(
        int countTasks, int countMedals, bool isFree, EHeroId heroOfferId, ECurrencyId currencyOfferId,
        List<IReward>? rewards = null) =>
        new CBuyOfferInTraderMenuHeroPassQuestConfig(
            EHeroPassQuestId.BuyOfferInTrader, countTasks, WithMedals(rewards, countMedals, isFree), isFree, heroOfferId,
            currencyOfferId);

    /// <summary>
    /// PlayStage is among the ids of CountsBeforeHeroPass, so progress can already exist when the
    /// pass opens.
    /// </summary>
    public CBaseHeroPassQuestConfig AddPlayStageQuest(
        int countTasks, int countMedals, bool isFree, EGameMode gameMode, List<IReward>? rewards = null) =>
        new CPlayStageHeroPassQuestConfig(
            EHeroPassQuestId.PlayStage, countTasks, WithMedals(rewards, countMedals, isFree), isFree, gameMode);

    public CBaseHeroPassQuestConfig AddGetHeroRarityQuest(
        int countTasks, int countMedals, bool isFree, EHeroRarity heroRarity, List<IReward>? rewards = null) =>
        new CGetHeroRarityHeroPassQuestConfig(
            EHeroPassQuestId.GetHeroRarity, countTasks, WithMedals(rewards, countMedals, isFree), isFree, heroRarity);

    /// <summary>
    /// The number of stars is passed twice, as the count of the task and as a value of the quest
    /// class, so both hold the same number.
    /// </summary>
    public CBaseHeroPassQuestConfig AddGetCountStarsInGameModeQuest(
        int countMedals, bool isFree, int countStars, EGameMode gameMode, List<IReward>? rewards = null) =>
        new CGetCountStarsInGameModeHeroPassQuestConfig(
            EHeroPassQuestId.GetCountStarsInGameMode, countStars, WithMedals(rewards, countMedals, isFree), isFree, countStars,
            gameMode);

    /// <summary>
    /// The constructor takes affinity, rarity and role, the reverse of the order here. The three
    /// are different enums, so a mix-up does not compile.
    /// </summary>
    public CBaseHeroPassQuestConfig AddLevelUpHeroQuest(
        int countTasks, int countMedals, bool isFree, EHeroRole heroRole, EHeroRarity heroRarity, EAffinity affinity,
        List<IReward>? rewards = null) =>
        new CLevelUpHeroHeroPassQuestConfig(
            EHeroPassQuestId.LevelUpHero, countTasks, WithMedals(rewards, countMedals, isFree), isFree, affinity, heroRarity,
            heroRole);

    /// <summary>
    /// Filters by role, rarity and affinity like AddLevelUpHeroQuest, but under its own id and
    /// class, so levels and ranks are separate quests.
    /// </summary>
    public CBaseHeroPassQuestConfig AddRankUpHeroQuest(
        int countTasks, int countMedals, bool isFree, EHeroRole heroRole, EHeroRarity heroRarity, EAffinity affinity,
        List<IReward>? rewards = null) =>
        new CRankUpHeroHeroPassQuestConfig(
            EHeroPassQuestId.RankUpHero, countTasks, WithMedals(rewards, countMedals, isFree), isFree, affinity, heroRarity,
            heroRole);

    /// <summary>
    /// Has two numbers: countTasks is the target of the task, and winStreak is the streak that the
    /// quest class keeps beside it.
    /// </summary>
    public CBaseHeroPassQuestConfig AddWinPvpBattleInArenaWithLeastStreakQuest(
        int countTasks, int countMedals, bool isFree, float winStreak, List<IReward>? rewards = null) =>
        new CWinPvpBattleInArenaWithLeastStreak(
            EHeroPassQuestId.WinPvpBattleInArenaWithLeastStreak, countTasks, WithMedals(rewards, countMedals, isFree), isFree, winStreak);

    /// <summary>
    /// Its id is not in CountsBeforeHeroPass, so that property is false for this quest.
    /// </summary>
    public CBaseHeroPassQuestConfig AddUnlockPassRewardQuest(
        int countTasks, int countMedals, bool isFree, EPassRewardId passRewardId, List<IReward>? rewards = null) =>
        new CUnlockPassRewardHeroPassQuestConfig(
            EHeroPassQuestId.UnlockPassReward, countTasks, WithMedals(rewards, countMedals, isFree), isFree, passRewardId);

    public CBaseHeroPassQuestConfig AddBuyShopOfferQuest(
        int countTasks, int countMedals, bool isFree, EShopOfferId offerId, List<IReward>? rewards = null) =>
        new CBuyShopOfferHeroPassQuestConfig(
            EHeroPassQuestId.BuyShopOffer, countTasks, WithMedals(rewards, countMedals, isFree), isFree, offerId);

    /// <summary>
    /// Unlike AddRankUpItemQuest, this kind is in CountsBeforeHeroPass; swapping the ids would also
    /// change when progress begins.
    /// </summary>
    public CBaseHeroPassQuestConfig AddLevelUpItemQuest(
        int countTasks, int countMedals, bool isFree, EItemType itemType, List<IReward>? rewards = null) =>
        new CLevelUpItemHeroPassQuestConfig(
            EHeroPassQuestId.LevelUpItem, countTasks, WithMedals(rewards, countMedals, isFree), isFree, itemType);

    public CBaseHeroPassQuestConfig AddRankUpItemQuest(
        int countTasks, int countMedals, bool isFree, EItemType itemType, List<IReward>? rewards = null) =>
        new CRankUpItemHeroPassQuestConfig(
            EHeroPassQuestId.RankUpItem, countTasks, WithMedals(rewards, countMedals, isFree), isFree, itemType);

    /// <summary>
    /// Uses the id IncreaseBonusInRespectMenu, which does not name the affinity; the affinity lives
    /// only in the quest class.
    /// </summary>
    public CBaseHeroPassQuestConfig AddIncreaseAffinityBonusInRespectMenuQuest(
        int countTasks, int countMedals, bool isFree, EAffinity affinity, List<IReward>? rewards = null) =>
        new CIncreaseAffinityBonusInRespectMenuHeroPassQuestConfig(
            EHeroPassQuestId.IncreaseBonusInRespectMenu, countTasks, WithMedals(rewards, countMedals, isFree), isFree, affinity);

    /// <summary>
    /// Needs no filter, so the base class is enough; id and count say everything. The three
    /// builders below work the same way.
    /// </summary>
    public CBaseHeroPassQuestConfig AddWatchRewardedVideoQuest(
        int countTasks, int countMedals, bool isFree, List<IReward>? rewards = null) =>
        new CBaseHeroPassQuestConfig(
            EHeroPassQuestId.WatchRewardedVideo, countTasks, WithMedals(rewards, countMedals, isFree), isFree);

    public CBaseHeroPassQuestConfig AddGetPlayTimeRewardsQuest(
        int countTasks, int countMedals, bool isFree, List<IReward>? rewards = null) =>
        new CBaseHeroPassQuestConfig(
            EHeroPassQuestId.GetPlayTimeReward, countTasks, WithMedals(rewards, countMedals, isFree), isFree);

    public CBaseHeroPassQuestConfig AddWinPvpBattleWithoutLossesQuest(
        int countTasks, int countMedals, bool isFree, List<IReward>? rewards = null) =>
        new CBaseHeroPassQuestConfig(
            EHeroPassQuestId.WinPvpBattleWithoutLosses, countTasks, WithMedals(rewards, countMedals, isFree), isFree);

    public CBaseHeroPassQuestConfig AddGetHigherPlaceInLeagueRankingQuest(
        int countTasks, int countMedals, bool isFree, List<IReward>? rewards = null) =>
        new CBaseHeroPassQuestConfig(
            EHeroPassQuestId.GetHigherPlaceInLeagueRanking, countTasks, WithMedals(rewards, countMedals, isFree), isFree);

    /// <summary>
    /// Turns the given rewards into the final array, with the medals last. A quest given no rewards
    /// gets a new list and so pays medals alone. The medals are added to the caller's own list, so
    /// each quest needs a list of its own: one used first with 10 and then with 20 medals would
    /// give the second quest both entries.
    /// </summary>
    private IReward[] WithMedals(List<IReward>? rewards, int countMedals, bool isFree)
    {
        // Counts at the moment of building, once for each call with isFree false, whether or not
        // the quest is used afterwards.
        if (!isFree)
            CountPremiumRewards++;

        rewards ??= [];
        rewards.Add(Currency(ECurrencyId.HeroPassPoint, countMedals));
        // Copies the list into a new array, so later changes to the list do not reach the quest.
        return [.. rewards];
    }
}
