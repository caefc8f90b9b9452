/*
 * Describes a price paid by watching an advert at one placement; the daily limit is only stored
 * here, not counted.
 */
namespace ServerData;

public sealed class CRewardedVideoPrice(ERewardedVideoPlacement rewardedVideoPlacement, int maxAdsPerDay) : IPrice
{
    public ERewardedVideoPlacement RewardedVideoPlacement { get; } = rewardedVideoPlacement;
    public int MaxAdsPerDay { get; } = maxAdsPerDay;
}
