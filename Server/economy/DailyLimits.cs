using ServerData;

namespace Server;

/// <summary>How often a player can have something each day for watching a video, or for nothing.</summary>
internal static class DailyLimits
{
    /// <summary>For places where the rules know no limit: the game offers a video there only as often as there is something to claim.</summary>
    private const int AsOftenAsOffered = 100;

    public static IEnumerable<(ERewardedVideoPlacement Placement, int Count)> Videos
    {
        get
        {
            var arena = CGameValuesConfig.ArenaConfig;
            var trader = CGameValuesConfig.TraderOffersConfig;
            var limits = new Dictionary<ERewardedVideoPlacement, int>
            {
                [ERewardedVideoPlacement.FightVideoEnter] = CGameValuesConfig.Currencies.PlayMissionRewardedVideoMaxCount,
                [ERewardedVideoPlacement.ArenaVideoEnter] = CGameValuesConfig.Currencies.PlayMissionRewardedVideoMaxCount,
                [arena.RefreshVideoRewardCost.RewardedVideoPlacement] = arena.RefreshVideoRewardCost.MaxAdsPerDay,
                [arena.ProtectStreakVideoRewardCost.RewardedVideoPlacement] = arena.ProtectStreakVideoRewardCost.MaxAdsPerDay,
                [trader.VideoRewardPrice.RewardedVideoPlacement] = trader.VideoRewardPrice.MaxAdsPerDay,
                [trader.MysteryOfferPrice.RewardedVideoPlacement] = trader.MysteryOfferPrice.MaxAdsPerDay,
                [ERewardedVideoPlacement.TreasureMap] = CountVideos(CGameValuesConfig.TreasureMapConfig.GetRewards()),
                [ERewardedVideoPlacement.GrandRitual] = CountVideos(CGameValuesConfig.GrandRitualConfig.GetOffers()),
            };
            foreach (var scroll in CGameValuesConfig.Scrolls.GetAllConfigs())
                limits.TryAdd(scroll.DailyRewardedVideoPlacement, scroll.MaxCountDailyAdsPerDay);

            return Enum.GetValues<ERewardedVideoPlacement>()
                .Where(placement => placement is not (ERewardedVideoPlacement.None or ERewardedVideoPlacement.TEST))
                .Select(placement => (placement, limits.GetValueOrDefault(placement, AsOftenAsOffered)));
        }
    }

    public static IEnumerable<(EFreePriceId Id, int Count)> FreePrices =>
        Enum.GetValues<EFreePriceId>().Where(id => id != EFreePriceId.None).Select(id => (id, 1));

    /// <summary>Chains of offers want one for each step, whatever the step itself says.</summary>
    private static int CountVideos(IReadOnlyList<CBaseOfferConfig> offers) => offers.Count(offer => offer.Price is CRewardedVideoPrice);
}
