namespace ServerData;

/// <summary>How many rewarded videos are left today at one place.</summary>
public sealed class CDailyAdsTransportData(ERewardedVideoPlacement placement, int count)
{
    public ERewardedVideoPlacement Placement { get; private set; } = placement;
    public int Count { get; private set; } = count;
}
