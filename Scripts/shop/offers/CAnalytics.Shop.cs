/*
 * Turns events of the shop, the trader and advertisements into a name with pairs of key and value.
 * All are handed to Send except AdReady, which goes to SendToBackend. Describe and CategoryOf
 * reduce the trader's prices and rewards to short texts. Names and keys are string literals, so
 * the compiler notices no slip in them.
 */
using ServerData;

namespace Client;

/// <summary>The shop, the trader and advertisements.</summary>
public partial class CAnalytics
{
    public void LogPurchase(string currencyCode, float price, EProductId productId, EShopOfferId shopOfferId, string storeId) => Send(
        "InAppPurchase", ("PurchaseCurrencyCode", currencyCode), ("ProductPrice", price), ("PurchaseProductId", productId), ("PurchaseOfferId", shopOfferId),
        ("PurchaseStoreId", storeId));

    /// <summary>For an offer that is paid with crystals.</summary>
    public void LogShopPurchase(CShopOfferConfig shopOffer) => Send(
        "ShopPurchase", ("Id", shopOffer.Id), ("Cost", shopOffer.Price is ServerData.CCurrencyPrice price ? price.Currency.Value : 0));

    public void ShowShopSpecialOffer(EShopOfferId packId) => Send("ShowShopSpecialOffer", ("Id", packId));

    public void TraderRefreshOffers(ETraderRefreshOffersMode refreshOffersMode) => Send("TraderRefreshOffers", ("TraderRefreshType", refreshOffersMode));

    /// <summary>
    /// The reward is sent as a coarse category, so its amount does not appear in the event, while a
    /// currency price is written out.
    /// </summary>
    public void TraderBuyOffer(CTraderOfferConfig offerConfig) => Send(
        "TraderBuyOffer", ("TraderOffer", offerConfig.Name), ("TraderOfferCategory", CategoryOf(offerConfig.Reward)), ("Cost", Describe(offerConfig.Price)));

    /// <param name="dataElapsedSeconds">Since the last one was shown.</param>
    public void SendAdReady(int dataElapsedSeconds) => SendToBackend("AdReady", ("AdReadyElapsedSeconds", dataElapsedSeconds));

    public void FinishRewardedVideo(ERewardedVideoPlacement pPlacement, double revenue) =>
        Send("FinishRewardedVideo", ("Placement", pPlacement), ("Revenue", revenue));

    public void AdsFailInfo(string failInfo, ERewardedVideoPlacement videoPlacement) => Send("AdsFailInfo", ("AdFailInfo", failInfo), ("Placement", videoPlacement));

    /// <summary>The player has the reward without a video.</summary>
    public void FinishRewardedVideoNoAds(ERewardedVideoPlacement pPlacement) => Send("FinishRewardedVideoNoAds", ("Placement", pPlacement));

    /// <summary>
    /// The revenue is passed on as the text it arrives in, unlike in FinishRewardedVideo, which
    /// takes a number.
    /// </summary>
    public void AdImpression(string platform, string adSource, string adUnit, string instanceFormat, string currency, string revenue) => Send(
        "AdImpression", ("AdPlatform", platform), ("AdSource", adSource), ("AdUnitName", adUnit), ("AdFormat", instanceFormat), ("AdCurrency", currency),
        ("AdValue", revenue));

    /// <summary>
    /// The full names tie the arms to the price types of ServerData; another kind of price, or
    /// null, ends in the last arm instead of an exception.
    /// </summary>
    private static string Describe(ServerData.IPrice? price) => price switch
    {
        ServerData.CCurrencyPrice currency => currency.Currency.ToString(),
        ServerData.CRewardedVideoPrice => "RewardedVideo",
        _ => "",
    };

    /// <summary>
    /// A currency is an ingot if ParticularIngots has its id; otherwise it ends as Other, and so
    /// does null. A hero's category is built from the rarity in its config: one that prints as Rare
    /// gives RareHero, so a new rarity makes a new category without a change here.
    /// </summary>
    private static string CategoryOf(ServerData.IReward? reward) => reward switch
    {
        ServerData.CCurrencyReward { Currency.Id: var id } when CGameValuesConfig.ParticularIngots.Contains(id) => "Ingot",
        ServerData.CHeroReward { Hero: var hero } => $"{CGameValuesConfig.Heroes.GetHeroConfig(hero).Rarity}Hero",
        _ => "Other",
    };
}
