namespace ServerData;

/// <summary>Several rewards at once.</summary>
public sealed class CMultipleReward(params IReward[] rewards) : IReward
{
    public IReward[] Rewards { get; } = rewards;
}
