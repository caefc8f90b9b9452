namespace ServerData;

/// <summary>Today's play time and what the player took for it.</summary>
public sealed class CPlayTimeRewardsTransportData(CPlayTimeRewardTransportData[] rewards, long playTime)
{
    public CPlayTimeRewardTransportData[] Rewards { get; private set; } = rewards;

    /// <summary>In seconds.</summary>
    public long PlayTime { get; private set; } = playTime;
}
