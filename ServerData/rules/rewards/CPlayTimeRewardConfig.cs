namespace ServerData;

public sealed class CPlayTimeRewardConfig(int seconds, IReward reward)
{
    /// <summary>How long the player must have played today.</summary>
    public int Seconds { get; } = seconds;

    public IReward Reward { get; } = reward;
}
