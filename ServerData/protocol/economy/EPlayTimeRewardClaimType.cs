namespace ServerData;

/// <summary>How a reward for play time is taken.</summary>
public enum EPlayTimeRewardClaimType
{
    None = 0,
    Default = 1,
    VideoReward = 2,
    NoAdsVideoReward = 3,
}
