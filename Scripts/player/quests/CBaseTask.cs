using ServerData;

namespace Client;

/// <summary>Something that the player does a number of times for a reward. Whoever owns it counts; the server's numbers come in between.</summary>
public abstract class CBaseTask
{
    private readonly IReward.Factory rewardFactory;

    protected CBaseTask(int count, ServerData.IReward[] rewards, IReward.Factory rewardFactory)
    {
        MaxTasksCount = count;
        Rewards = rewards;
        this.rewardFactory = rewardFactory;
    }

    public ServerData.IReward[] Rewards { get; }
    public int DoneTasksCount { get; private set; }

    /// <summary>0 for a task that is done from the beginning.</summary>
    public int MaxTasksCount { get; private set; }

    public bool Claimed { get; private set; }
    public bool IsComplete => DoneTasksCount >= MaxTasksCount;
    public bool CanClaimRewards => IsComplete && !Claimed;

    /// <summary>Makes the rewards claimable, each time anew.</summary>
    public IReward[] GetCurrencies(CPlayer player) => Array.ConvertAll(Rewards, rules =>
    {
        var reward = rewardFactory.Create(rules);
        if (reward is CRespectCurrencyReward respect)
            respect.RefreshValue(player.League.Division);
        return reward;
    });

    public void SetDoneTasksCount(int tasksCount) => DoneTasksCount = tasksCount;

    /// <summary>Stops at the goal, also when the count was beyond it.</summary>
    public void AddDoneTasksCount(int count) => DoneTasksCount = Math.Min(DoneTasksCount + count, MaxTasksCount);

    /// <summary>May go beyond the goal.</summary>
    public void IncrementDoneTasksCount() => DoneTasksCount++;

    public void SetMaxCountTasksCount(int tasksCount) => MaxTasksCount = tasksCount;

    public void SetAsComplete() => DoneTasksCount = MaxTasksCount;

    public void ClaimRewards() => Claimed = true;

    public virtual void SetClaimRewardsStatus(bool status) => Claimed = status;

    public abstract string GetDescription(CQrTranslation translation);

    protected void SetupTransportData(CTaskTransportData data) => (DoneTasksCount, Claimed) = (data.DoneTasksCount, data.IsClaimedRewards);
}
