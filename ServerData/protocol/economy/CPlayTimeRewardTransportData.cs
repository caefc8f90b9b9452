namespace ServerData;

/// <summary>The state of one reward for play time.</summary>
public sealed class CPlayTimeRewardTransportData(bool isClaimed, bool isAvailableVideoReward)
{
    public bool IsClaimed { get; private set; } = isClaimed;
    public bool IsAvailableVideoReward { get; private set; } = isAvailableVideoReward;
}
