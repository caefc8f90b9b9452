namespace ServerData;

/// <summary>The best result on one stage.</summary>
public sealed class CStageTransportData(bool completed, int countStars, int fastestTime, CRewardTransportData[] rewards)
{
    public bool Completed { get; private set; } = completed;

    /// <summary>One per gift for the first completion.</summary>
    public CRewardTransportData[] Rewards { get; private set; } = rewards;

    /// <summary>Means something only once the stage is completed, like the time.</summary>
    public int StarsCount { get; private set; } = countStars;

    /// <summary>In whole seconds.</summary>
    public int FastestTime { get; private set; } = fastestTime;
}
