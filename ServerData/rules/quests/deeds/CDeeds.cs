using static ServerData.EDailyQuestId;

namespace ServerData;

/// <summary>
/// The table of deeds: what counts for which quests and missions, and how much. Game and server both count by it, so whoever adds
/// something to do adds it here, and reports it once on each side.
/// </summary>
public static partial class CDeeds
{
    // Quests and missions themselves

    /// <summary>The quest about all quests of the day is complete.</summary>
    public static CDeed DayCompleted() => new()
    {
        Weekly = [EWeeklyQuestId.CompleteAllDailyQuestsXTimes],
        Monthly = [EMonthlyQuestId.CompleteAllDailyQuestsXTimes],
        HeroPass = quest => quest.Id == EHeroPassQuestId.CompleteDailyQuests ? 1 : 0,
    };

    public static CDeed MissionCompleted() => new()
    {
        Weekly = [EWeeklyQuestId.CompleteProgressionQuestXTimes],
        Monthly = [EMonthlyQuestId.CompleteProgressionQuestXTimes],
    };

    /// <summary>The reward of the quest about all quests of the day was taken.</summary>
    public static CDeed DayClaimed() => For<CCompleteAllDailyQuestsProgressionQuestConfig>();

    /// <inheritdoc cref="DayClaimed"/>
    public static CDeed WeekClaimed() => For<CCompleteAllWeeklyQuestsProgressionQuestConfig>();

    public static CDeed AllHeroPassQuestsCompleted() => For<CCompleteAllHeroPassQuestsProgressionQuestConfig>();

    public static CDeed LessonDone(ETutorialSequenceId lesson) => new()
    {
        Mission = mission => mission is CCompleteTutorialSequenceProgressionQuestConfig wanted && wanted.TutorialSequenceId == lesson ? 1 : null,
    };

    public static CDeed SignedIn() => For<CSignInProgressionQuestConfig>();

    // Trader, shop and gifts

    public static CDeed TraderOfferBought(IReward goods) =>
        TraderOfferBought((goods as CCurrencyReward)?.Currency.Id ?? default, (goods as CHeroReward)?.Hero ?? default);

    private static CDeed TraderOfferBought(ECurrencyId currency, EHeroId hero) => new()
    {
        Daily = [BuyXTimesOfferInTrader],
        Weekly = [EWeeklyQuestId.BuyXTimesOfferInTrader],
        Monthly = [EMonthlyQuestId.BuyXTimesOfferInTrader],
        Mission = mission => mission switch
        {
            CBuyAnyTraderOfferXTimesProgressionQuestConfig => currency == ECurrencyId.None && hero == EHeroId.None ? 2 : 1,
            CBuyCurrencyTraderOfferXTimesProgressionQuestConfig wanted when wanted.CurrencyId == currency => 1,
            CBuyHeroTraderOfferXTimesProgressionQuestConfig wanted when hero != EHeroId.None && wanted.HeroId.Takes(hero) => 1,
            _ => null,
        },
        HeroPass = quest => quest is CBuyOfferInTraderMenuHeroPassQuestConfig wanted
            && (currency != ECurrencyId.None || hero != EHeroId.None)
            && wanted.CurrencyOfferId.Takes(currency) && wanted.HeroOfferId.Takes(hero) ? 1 : 0,
    };

    /// <param name="amount">Of whatever currency the offer costs.</param>
    public static CDeed SpentAtTrader(int amount) => new()
    {
        Daily = [SpendXGoldInTrader],
        Weekly = [EWeeklyQuestId.SpendXGoldInTrader],
        Monthly = [EMonthlyQuestId.SpendXGoldInTrader],
        Count = amount,
    };

    /// <summary>The player paid for new offers. Only gold counts as spent.</summary>
    public static CDeed TraderRefreshed(SCurrency cost) => SpentAtTrader(cost.Id == ECurrencyId.Gold ? cost.Value : 0);

    /// <param name="price">Empty unless the offer was paid with a currency.</param>
    public static CDeed ShopOfferBought(EShopOfferId offer, SCurrency price) => new()
    {
        Daily = [SpendGemsAtShop],
        Count = price.Id == ECurrencyId.Hc ? price.Value : 0,
        HeroPass = quest => quest is CBuyShopOfferHeroPassQuestConfig wanted && wanted.OfferId.Takes(offer) ? 1 : 0,
    };

    public static CDeed VideoWatched() => ForHeroPass(EHeroPassQuestId.WatchRewardedVideo);

    public static CDeed PlayTimeRewardClaimed() => ForHeroPass(EHeroPassQuestId.GetPlayTimeReward);

    public static CDeed AllPlayTimeRewardsClaimed() => For<CCollectAllPlaytimeRewardsProgressionQuestConfig>();

    public static CDeed TreasureJourneyFinished() => For<CFinishTreasureJourneyProgressionQuestConfig>();

    public static CDeed GrandRitualFinished() => For<CFinishGrandRitualProgressionQuestConfig>();

    // League and passes

    /// <summary>A league ended with a promotion, or in the highest division.</summary>
    public static CDeed LeagueWon() => new()
    {
        Monthly = [EMonthlyQuestId.AdvanceOrKeepHighestDivision],
        Mission = mission => mission is CAdvanceToHigherLeagueDivisionProgressionQuestConfig ? 1 : null,
    };

    public static CDeed RespectBought(EAffinity affinity) => new()
    {
        Daily = [IncreaseAnyBonusInRespectMenu],
        Weekly = [EWeeklyQuestId.IncreaseAnyBonusInRespectMenu],
        Monthly = [EMonthlyQuestId.IncreaseAnyBonusInRespectMenu],
        Mission = mission => mission is CUpgradeRespectProgressionQuestConfig ? 1 : null,
        HeroPass = quest => quest is CIncreaseAffinityBonusInRespectMenuHeroPassQuestConfig wanted && wanted.AffinityId.Takes(affinity) ? 1 : 0,
    };

    /// <summary>A tier of a pass was filled with points, or bought.</summary>
    public static CDeed PassTierUnlocked(EPassRewardId pass) => PassRewardsUnlocked(
        pass, 1, mission => pass == EPassRewardId.LeaguePass && mission is CUnlockLeaguePassRewardProgressionQuestConfig ? 1 : null);

    /// <summary>Points behind the last tier of a pass were enough for its repeating reward.</summary>
    public static CDeed InfinityRewardsUnlocked(EPassRewardId pass, int count) => PassRewardsUnlocked(pass, count, _ => null);

    private static CDeed PassRewardsUnlocked(EPassRewardId pass, int count, Func<CProgressionQuestConfig, int?> mission) => new()
    {
        Daily = pass == EPassRewardId.HeroPass ? [UnlockHeroPassReward] : [],
        Weekly = pass == EPassRewardId.HeroPass ? [EWeeklyQuestId.UnlockHeroPassReward] : [],
        Count = count,
        Mission = mission,
        HeroPass = quest => quest is CUnlockPassRewardHeroPassQuestConfig wanted && wanted.PassRewardId == pass ? count : 0,
    };

    private static CDeed For<TMission>(int count = 1) where TMission : CProgressionQuestConfig =>
        new() { Mission = mission => mission is TMission ? count : null };

    private static CDeed ForHeroPass(EHeroPassQuestId id) => new() { HeroPass = quest => quest.Id == id ? 1 : 0 };
}
