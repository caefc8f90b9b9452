namespace ServerData;

/// <summary>How new arena opponents are paid.</summary>
public enum EArenaRefreshPayment
{
    None = 0,
    Free = 1,
    RewardedVideo = 2,
    Currency = 3,
    NoAdsRewardedVideo = 4,
}
