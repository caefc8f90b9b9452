namespace ServerData;

/// <summary>Until when the player sees no adverts.</summary>
public sealed class CPlayerNoAdsTransportData(long endNoAdsTimeSeconds, bool canShowExpiredStatusInfo)
{
    /// <summary>In unix seconds; 0 for never bought.</summary>
    public long EndNoAdsTimeSeconds { get; private set; } = endNoAdsTimeSeconds;

    public bool CanShowExpiredStatusInfo { get; private set; } = canShowExpiredStatusInfo;
}
