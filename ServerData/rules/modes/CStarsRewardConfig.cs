namespace ServerData;

/// <summary>One tier of the rewards for stars.</summary>
public sealed class CStarsRewardConfig(int countStars, IReward reward)
{
    /// <summary>The stars that are needed.</summary>
    public int CountStars { get; } = countStars;

    public IReward Reward { get; } = reward;
}
