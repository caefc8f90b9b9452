namespace ServerData;

/// <summary>
/// Hands out its rewards in turn, from the first again after the last. A subcategory stands for one entry and moves on
/// only when its turn comes.
/// </summary>
public abstract class CRewardsCategory<TCategory, TReward> : CRewardsCategory<TCategory, TReward>.INextRewardProvider
    where TCategory : CRewardsCategory<TCategory, TReward>
    where TReward : CRewardsCategory<TCategory, TReward>.CReward
{
    private readonly List<INextRewardProvider> rewards = [];
    private int rewardIndex;

    public TCategory AddSubcategory(TCategory category)
    {
        rewards.Add(category);
        return (TCategory)this;
    }

    public virtual TReward GetNextReward()
    {
        var reward = rewards[rewardIndex].GetNextReward();
        rewardIndex = (rewardIndex + 1) % rewards.Count;
        return reward;
    }

    protected TCategory AddReward(TReward reward)
    {
        rewards.Add(reward);
        return (TCategory)this;
    }

    /// <summary>An entry: a reward, or a category inside this one.</summary>
    public interface INextRewardProvider
    {
        TReward GetNextReward();
    }

    public abstract class CReward : INextRewardProvider
    {
        public virtual TReward GetNextReward() => (TReward)this;
    }
}
