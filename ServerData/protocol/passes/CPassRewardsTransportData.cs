namespace ServerData;

/// <summary>How far the player has come on the track of a pass.</summary>
public sealed class CPassRewardsTransportData(
    CPassRewardTransportData[]? rewards, CInfinityPassRewardTransportData infinityReward, int currentActiveRewardIndex,
    int countMedals, bool hasDefaultPremium, bool hasExtraPremium, bool isRefreshRewards)
{
    /// <summary>One per tier. Null or empty when nothing has changed.</summary>
    public CPassRewardTransportData[]? Rewards { get; private set; } = rewards;

    public CInfinityPassRewardTransportData InfinityReward { get; private set; } = infinityReward;

    /// <summary>The track began anew since the last connection.</summary>
    public bool IsRefreshRewards { get; private set; } = isRefreshRewards;

    public int CurrentActiveRewardIndex { get; private set; } = currentActiveRewardIndex;

    /// <summary>Points towards the current tier.</summary>
    public int CountMedals { get; private set; } = countMedals;

    public bool HasDefaultPremium { get; private set; } = hasDefaultPremium;
    public bool HasExtraPremium { get; private set; } = hasExtraPremium;
}
