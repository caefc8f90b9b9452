namespace ServerData;

/// <summary>The last daily reward that the player took.</summary>
public sealed class CDailyRewardsTransportData(int lastDailyRewardClaimed, DateTime lastDailyRewardClaimedDate)
{
    /// <summary>The number of the day; 0 before the first.</summary>
    public int LastDailyRewardClaimed { get; private set; } = lastDailyRewardClaimed;

    public DateTime LastDailyRewardClaimedDate { get; private set; } = lastDailyRewardClaimedDate;
}
