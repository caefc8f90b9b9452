namespace ServerData;

/// <summary>The reward track of a pass: tiers that points fill one after the other, and one more reward that repeats.</summary>
public abstract class CPassRewardsConfig
{
    private readonly List<CPassRewardConfig> passRewards = [];
    private readonly List<IReward> extraPremiumRewards = [];

    /// <summary>What it costs to open the current tier without any of its points.</summary>
    public abstract CCurrencyPrice UnlockRewardsSlotMaxPrice { get; }

    public abstract int CountPointsPerReward { get; }

    /// <summary>Given for every further batch of points after the last tier.</summary>
    public abstract IReward InfinityReward { get; }

    public int CountTiers => passRewards.Count;

    public CPassRewardConfig[] GetPassRewards() => [.. passRewards];

    /// <summary>What comes at once with the extra premium track.</summary>
    public IReward[] GetExtraPremiumRewards() => [.. extraPremiumRewards];

    public void AddHeroPassRewards(IReward freeReward, IReward premiumReward) =>
        passRewards.Add(new CPassRewardConfig(freeReward, premiumReward));

    public void AddExtraPremiumReward(IReward reward) => extraPremiumRewards.Add(reward);

    /// <summary>Fills tiers with the rewards that a category hands out in turn.</summary>
    protected void AddHeroPassRewards(CPassRewardsCategory category, int count)
    {
        for (var i = 0; i < count; i++)
        {
            var reward = category.GetNextReward();
            AddHeroPassRewards(reward.FreeReward, reward.PremiumReward);
        }
    }
}
