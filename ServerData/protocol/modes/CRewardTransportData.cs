namespace ServerData;

/// <summary>Whether a reward has been taken.</summary>
public sealed class CRewardTransportData(bool isClaimed)
{
    public bool IsClaimed { get; private set; } = isClaimed;
}
