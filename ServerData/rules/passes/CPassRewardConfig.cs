namespace ServerData;

/// <summary>One tier of a pass.</summary>
public sealed class CPassRewardConfig(IReward freeReward, IReward premiumReward)
{
    public IReward FreeReward { get; } = freeReward;
    public IReward PremiumReward { get; } = premiumReward;
}
