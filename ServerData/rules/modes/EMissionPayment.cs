namespace ServerData;

/// <summary>How the entry to a fight is paid.</summary>
public enum EMissionPayment
{
    None = 0,
    Energy = 1,
    RewardedVideo = 2,
    Hc = 3,
    Free = 4,
    NoAdsRewardedVideo = 5,
}
