using ServerData;
using VornEngine;

namespace Client;

/// <summary>What the player can still do today without paying. The server fills the counters at midnight.</summary>
public sealed partial class CPlayerCurrencies
{
    private readonly Dictionary<ERewardedVideoPlacement, int> dailyAds = [];
    private readonly Dictionary<EFreePriceId, int> dailyFreePrices = [];

    public bool CanShowDailyAd(ERewardedVideoPlacement placement) => RemainingAds(placement) > 0;

    /// <summary>The rewarded videos that are left today.</summary>
    public int RemainingAds(ERewardedVideoPlacement placement) => CountOf(dailyAds, nameof(dailyAds), placement);

    public void SpendDailyAd(ERewardedVideoPlacement placement)
    {
        var remaining = RemainingAds(placement);
        if (dailyAds.ContainsKey(placement))
            dailyAds[placement] = remaining - 1;
    }

    public bool TrySpendDailyAd(ERewardedVideoPlacement placement)
    {
        if (!CanShowDailyAd(placement))
            return false;

        SpendDailyAd(placement);
        return true;
    }

    /// <summary>New offers of the trader come with a new video.</summary>
    public void RefreshMysteryOfferAds() => dailyAds[ERewardedVideoPlacement.TraderMysteryOffer] = 1;

    public bool CanSpendFreePrice(EFreePriceId priceId) => CountOf(dailyFreePrices, nameof(dailyFreePrices), priceId) > 0;

    public bool TrySpendFreePrice(EFreePriceId priceId)
    {
        if (!CanSpendFreePrice(priceId))
            return false;

        dailyFreePrices[priceId]--;
        return true;
    }

    /// <summary>The videos that still pay for a summon with this scroll today.</summary>
    public int GetRemainingVideoRewardsScrolls(ECurrencyId id) => dailyAds.GetValueOrDefault(id switch
    {
        ECurrencyId.ScrollCommon => ERewardedVideoPlacement.SummonHeroesCommonScroll,
        ECurrencyId.ScrollUncommon => ERewardedVideoPlacement.SummonHeroesUncommonScroll,
        ECurrencyId.ScrollRare => ERewardedVideoPlacement.SummonHeroesRareScroll,
        ECurrencyId.ScrollEpic => ERewardedVideoPlacement.SummonHeroesEpicScroll,
        _ => ERewardedVideoPlacement.None,
    });

    private static int CountOf<TId>(Dictionary<TId, int> counters, string name, TId id) where TId : struct, Enum
    {
        if (!counters.TryGetValue(id, out var count))
            CDebug.LogError($"{nameof(CPlayerCurrencies)}.{name} neobsahuje polozku: {id}");
        return count;
    }

    /// <summary>Of two entries for the same counter the first one counts.</summary>
    private void SetupDailyCounters(CPlayerCurrenciesTransportData data)
    {
        foreach (var ads in data.DailyAds.Reverse())
            dailyAds[ads.Placement] = ads.Count;
        foreach (var price in data.DailyFreePrices.Reverse())
            dailyFreePrices[price.PriceId] = price.Count;
    }
}
