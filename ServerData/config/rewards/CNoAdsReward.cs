namespace ServerData;

/// <summary>Switches adverts off for a while.</summary>
public sealed class CNoAdsReward(int durationInSecs) : IReward
{
    public int DurationInSecs { get; } = durationInSecs;
}
