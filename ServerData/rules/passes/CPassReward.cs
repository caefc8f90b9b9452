namespace ServerData;

/// <summary>The two rewards of a tier, as <see cref="CPassRewardsCategory"/> hands them out.</summary>
public sealed class CPassReward(IReward freeReward, IReward premiumReward)
    : CRewardsCategory<CPassRewardsCategory, CPassReward>.CReward
{
    public IReward FreeReward { get; } = freeReward;
    public IReward PremiumReward { get; } = premiumReward;
}
