namespace ServerData;

/// <summary>How a lost win streak is bought back.</summary>
public enum EStreakProtectionTypePayment
{
    None = 0,
    Currency = 1,
    VideoReward = 2,
    Free = 3,
    NoAdsVideoReward = 4,
}
