namespace ServerData;

/// <summary>The reward that repeats after the last tier of a pass.</summary>
public sealed class CInfinityPassRewardTransportData(bool isClaimed, int countClaimedRewards)
{
    public bool IsClaimed { get; private set; } = isClaimed;
    public int CountClaimedRewards { get; private set; } = countClaimedRewards;
}
