namespace ServerData;

/// <summary>An entry of a <see cref="CRewardsCategory{TCategory, TReward}"/>: a reward, or a category inside it.</summary>
public interface INextRewardProvider<TCategory, TReward>
{
    TReward GetNextReward();
}
