namespace ServerData;

/// <summary>What brings the trader new offers.</summary>
public enum ETraderRefreshOffersMode
{
    None = 0,
    ByTime = 1,
    ByCurrency = 2,
    ByVideoReward = 3,
    ByNoAdsVideoReward = 4,
}
