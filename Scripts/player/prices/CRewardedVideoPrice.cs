/*
 * Limits rewards for videos by placement, with PlayerCurrencies keeping the daily count.
 * CanBeBought belongs before the video and TryPay after it, since only TryPay uses up one of the
 * day's views.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Paid by watching a video. Whoever offers it shows the video first; paying only counts it.</summary>
public sealed class CRewardedVideoPrice(ServerData.CRewardedVideoPrice serverPrice, CPlayer player, CQrAdsManager adsManager, CQrTranslation translation) : IPrice
{
    public int MaxAdsPerDay => serverPrice.MaxAdsPerDay;
    public ERewardedVideoPlacement RewardedVideoPlacement => serverPrice.RewardedVideoPlacement;

    public void TryPay(Transform? priceVfxStartPosition, CAnalytics.ECurrencyChangedSource spendLocation, Action? onSuccess, Action? onFail) =>
        (player.PlayerCurrencies.TrySpendDailyAd(RewardedVideoPlacement) ? onSuccess : onFail)?.Invoke();

    public string GetPriceText(CCurrencyConfig.ESize currencyIconSize)
    {
        // The size's name is appended to the icon's, so renaming a member of ESize changes which
        // sprite is looked up.
        var icon = player.NoAdsManager.IsActive ? "NoAdsIcon" : "AdsIcon";
        return $"<sprite=\"{icon}{currencyIconSize}\" index=0> {translation.GetText("Claim")}";
    }

    /// <summary>
    /// Needs both a view left today and a loaded ad; TryPay does not ask for the ad again.
    /// </summary>
    public bool CanBeBought() => player.PlayerCurrencies.CanShowDailyAd(RewardedVideoPlacement) && adsManager.IsAdReady(EAdUnit.Rewarded);

    public int GetPriceHcValue() => 0;
}
