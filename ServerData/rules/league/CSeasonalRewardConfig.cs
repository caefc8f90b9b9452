namespace ServerData;

/// <summary>What some places of a ranking get when the season ends.</summary>
public sealed class CSeasonalRewardConfig(int minPlacement, int maxPlacement, IReward[] rewards)
{
    /// <summary>The best of the places, counted from 1.</summary>
    public int MinPlacement { get; } = minPlacement;

    public int MaxPlacement { get; } = maxPlacement;

    public IReward[] Rewards { get; } = rewards;
}
