/*
 * Maps the number of a hit to a factory for an empty message, which CIncomingDataPreparer then
 * fills from JSON through CHitSerializer. The static constructor enters requests and their
 * responses in pairs through Add, and GetIncomingEmptyHit looks a factory up and runs it, so each
 * call yields a new object. Requests and responses share one table, so the same lookup serves both
 * ends of a connection. A number without an entry yields null, which the preparer reports as
 * EErrorState.BadGameVersion.
 */
using System.Runtime.CompilerServices;

namespace ServerData;

/// <summary>Knows the class of every message. Some classes have other names than their hits.</summary>
public static class CIncomingDataPreparerConfig
{
    /// <summary>
    /// Holds factories rather than instances, because a message is filled in place and must not be
    /// shared between two frames. The three entries here are responses without a request of their
    /// own, so they cannot go through Add. This initializer runs before the body of the static
    /// constructor, which adds the rest.
    /// </summary>
    private static readonly Dictionary<EHitId, Func<CHitBase>> AllHitConstructors = new()
    {
        [EHitId.BaseResponse] = () => new CHitResponseBase(),
        [EHitId.BanResponse] = () => new CBanResponse(),
        [EHitId.BadGameVersionResponse] = () => new CHitBadGameVersionResponse(),
    };

    /// <summary>
    /// Runs once, before the first lookup, and nothing changes the table afterwards. A number
    /// entered twice makes Dictionary.Add throw, and an exception here leaves the whole type
    /// unusable: every later lookup fails with a TypeInitializationException, not just the one for
    /// the duplicate.
    /// </summary>
    static CIncomingDataPreparerConfig()
    {
        // Only the request's number is given. If it were 40, Add would enter the request at 40 and
        // its response at 41, so no other message may own 41. The type constraints reject a
        // swapped pair at compile time, but they cannot notice a wrong number.
        Add<CDeletePlayerHitRequest, CDeletePlayerHitResponse>(EHitId.PlayerDeleteRequest);
        Add<CConnectHitRequest, CConnectHitResponse>(EHitId.ServiceConnectRequest);
        Add<CValidateDbHitRequest, CValidateDbHitResponse>(EHitId.ValidateDbRequest);
        Add<CClaimPurchaseRequest, CClaimPurchaseResponse>(EHitId.ClaimPurchaseRequest);
        Add<CRefreshTokenRequest, CRefreshTokenResponse>(EHitId.RefreshCommunicationTokenRequest);
        Add<CPlayerProgressDataRequest, CPlayerProgressDataResponse>(EHitId.ServiceLoginRequest);
        Add<CMigrateRequest, CMigrateResponse>(EHitId.MigrateRequest);
        Add<CStartFightHitRequest, CStartFightHitResponse>(EHitId.StartFightRequest);
        Add<CEndFightHitRequest, CEndFightHitResponse>(EHitId.EndFightRequest);
        Add<CClaimStageFirstTimeCompleteRewardHitRequest, CClaimStageFirstTimeCompleteRewardHitResponse>(EHitId.ClaimStageFirstTimeRewardRequest);
        Add<CClaimGameModeStarsRewardHitRequest, CClaimGameModeStarsRewardHitResponse>(EHitId.ClaimGameModeRewardRequest);
        Add<CHeroUpgradeHitRequest, CHeroUpgradeHitResponse>(EHitId.UpgradeHeroRequest);
        Add<CSummonHeroesHitRequest, CSummonHeroesHitResponse>(EHitId.SummonHeroesRequest);
        Add<CQuestHitRequest, CQuestHitResponse>(EHitId.ClaimQuestRewardsRequest);
        Add<CDoubleFightRewardsHitRequest, CDoubleFightRewardsHitResponse>(EHitId.DoubleFightRewardsRequest);
        Add<CMidnightTimeInfoRequest, CMidnightTimeInfoResponse>(EHitId.MidnightTimeInfoRequest);
        Add<CClaimPlayTimeRewardHitRequest, CClaimPlayTimeRewardHitResponse>(EHitId.ClaimPlayTimeRewardsRequest);
        Add<CTraderRefreshOffersHitRequest, CTraderRefreshOffersHitResponse>(EHitId.TraderOffersRefreshRequest);
        Add<CTraderBuyOfferHitRequest, CTraderBuyOfferHitResponse>(EHitId.TraderBuyOfferRequest);
        Add<CUpgradeItemHitRequest, CUpgradeItemHitResponse>(EHitId.UpgradeItemRequest);
        Add<CClaimMissionRewardsHitRequest, CClaimMissionRewardsHitResponse>(EHitId.ClaimMissionRewardsRequest);
        Add<CReviewScreeningHitRequest, CReviewScreeningHitResponse>(EHitId.ReviewScreeningRequest);
        Add<CTodayPlayTimeHitRequest, CPlayTimeHitResponse>(EHitId.PlayerTodayPlayTimeRequest);
        Add<CClaimDailyRewardHitRequest, CClaimDailyRewardHitResponse>(EHitId.ClaimDailyRewardRequest);
        Add<CClaimHeroPassQuestRewardsRequest, CClaimHeroPassQuestRewardsResponse>(EHitId.ClaimHeroPassQuestRewardsRequest);
        Add<CClaimPassRewardRequest, CClaimPassRewardResponse>(EHitId.ClaimPassRewardRequest);
        Add<CUnlockPassRewardsSlotRequest, CUnlockPassRewardsSlotResponse>(EHitId.UnlockPassRewardsSlotRequest);
        Add<CArenaSetupDefenceRequest, CArenaSetupDefenceResponse>(EHitId.ArenaSetupDefenceRequest);
        Add<CArenaGenerateEnemiesRequest, CArenaGenerateEnemiesResponse>(EHitId.ArenaGenerateEnemiesRequest);
        Add<CLeagueBuyRespectBonusHitRequest, CLeagueBuyRespectBonusHitResponse>(EHitId.LeagueBuyRespectBonusRequest);
        Add<CGetLeagueResultRequest, CGetLeagueResultResponse>(EHitId.GetLeagueResultRequest);
        Add<CGetLeagueRewardRequest, CGetLeagueRewardResponse>(EHitId.GetLeagueRewardRequest);
        Add<CGetLeaguePlayerDetailRequest, CGetLeaguePlayerDetailResponse>(EHitId.GetLeaguePlayerDetailRequest);
        Add<CAutoRefreshArenaDefenceStatisticRequest, CAutoRefreshArenaDefenceStatisticResponse>(EHitId.AutoRefreshArenaDefenceStatisticRequest);
        Add<CStreakProtectionHitRequest, CStreakProtectionHitResponse>(EHitId.StreakProtectionRequest);
        Add<CTreasureMapHitRequest, CTreasureMapHitResponse>(EHitId.ClaimTreasureMapRewardRequest);
        Add<CCompleteSignInProgressionQuestHitRequest, CCompleteSignInProgressionQuestHitResponse>(EHitId.SignInProgressionQuestRequest);
        Add<CClaimDailyRewardedVideoCurrencyInTraderRequest, CClaimDailyRewardedVideoCurrencyInTraderResponse>(
            EHitId.ClaimDailyRewardedVideoCurrencyInTraderRequest);
        Add<CRewardedVideoRevenueRequest, CRewardedVideoRevenueResponse>(EHitId.RewardedVideoRevenueRequest);
        Add<CBuyShopOfferHitRequest, CBuyShopOfferHitResponse>(EHitId.BuyShopOfferRequest);
        Add<CHitCreatePlayerProgressPresetRequest, CHitCreatePlayerProgressPresetResponse>(EHitId.CreatePlayerProgressPresetRequest);
        Add<CDebugHitRequest, CDebugHitResponse>(EHitId.DebugRequest);
        Add<CFastForwardDebugHitRequest, CFastForwardDebugHitResponse>(EHitId.FastForwardDebugRequest);
        Add<CCompleteQuestsDebugHitRequest, CCompleteQuestsDebugHitResponse>(EHitId.CompleteQuestsDebugRequest);
        Add<CEndLeagueDebugRequest, CEndLeagueDebugResponse>(EHitId.EndLeagueDebugRequest);
    }

    /// <summary>A message to read into; null for a hit without a class.</summary>
    public static CHitBase? GetIncomingEmptyHit(EHitId pHitId) => AllHitConstructors.GetValueOrDefault(pHitId)?.Invoke();

    /// <summary>The answer to a request has the number after it.</summary>
    private static void Add<TRequest, TResponse>(EHitId request)
        where TRequest : CHitRequestBase
        where TResponse : CHitResponseBase, new()
    {
        // No constructor: it would stamp the message with the time, the version and the pending error report of this side.
        AllHitConstructors.Add(request, () =>
        {
            // Field initializers are skipped too, so members start as null, zero or false and get
            // their values only from the JSON. The Records of a CMultiHitRequest, for example,
            // stay null if the text lacks them.
            var hit = (CHitBase)RuntimeHelpers.GetUninitializedObject(typeof(TRequest));
            // The constructor would have set this; without it the hit would be the enumeration's
            // zero value. The preparer sets it again after reading, since the JSON has a HitId key
            // as well.
            hit.HitId = request;
            return hit;
        });
        // Responses do run their constructor, so a member that the JSON lacks keeps the value
        // given there. The hit also comes from that constructor and not from this key, until the
        // preparer overwrites it with the one in the frame's header.
        AllHitConstructors.Add(request + 1, () => new TResponse());
    }
}
