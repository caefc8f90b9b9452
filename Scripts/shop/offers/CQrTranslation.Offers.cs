using VornEngine;

namespace Client;

public sealed partial class CQrTranslation
{
    /// <summary>An offer of a time without adverts is named with its length.</summary>
    public string GetShopOfferName(CShopOffer shopOffer)
    {
        var name = GetShopOfferName(shopOffer.Id);
        if (shopOffer.Reward is not CNoAdsReward noAds)
            return name;

        var duration = noAds.GetDurationDays() >= 1
            ? GetText("General.Days", noAds.GetDurationDays())
            : new SVornTimeSpan(noAds.DurationInSecs, SVornTimeSpan.DefaultFormatTwoParts).GetTime();
        return $"{duration} \n{name}";
    }
}
