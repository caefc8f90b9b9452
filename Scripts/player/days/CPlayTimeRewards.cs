using ServerData;
using VornEngine;

namespace Client;

/// <summary>What the player gets for the time played today.</summary>
public sealed class CPlayTimeRewards(CPlayTimeCounter playTimeCounter, CQrTranslation translation, IReward.Factory rewardFactory)
{
    /// <summary>The player has played long enough for another reward.</summary>
    public readonly CEvent<CPlayTimeReward> OnCurrentTimeRewardIndexAvailable = new();

    private readonly List<CPlayTimeReward> rewards = [];

    /// <summary>The first reward that has not been announced.</summary>
    private int nextTimeRewardIndex;

    private long PlayTime => playTimeCounter.GetTotalPlayTimeSeconds();

    /// <summary>Rewards that were reached before are not announced again. What the rules do not know is passed over.</summary>
    public void SetupTransportData(CPlayTimeRewardsTransportData data)
    {
        var playTime = PlayTime;
        Build(Math.Min(data.Rewards.Length, CGameValuesConfig.PlayTimeRewardsConfig.CountRewards), index => data.Rewards[index].IsAvailableVideoReward);
        for (var i = 0; i < rewards.Count; i++)
        {
            if (rewards[i].TotalSeconds < playTime)
                nextTimeRewardIndex++;
            if (data.Rewards[i].IsClaimed)
                rewards[i].Reward.SetAsClaimed();
        }
    }

    /// <summary>A new day begins.</summary>
    public void ResetRewardsProgress() => Build(CGameValuesConfig.PlayTimeRewardsConfig.CountRewards, _ => true);

    public CPlayTimeReward GetReward(int index) => rewards[index];

    public bool IsAvailableReward(int index) => PlayTime >= CGameValuesConfig.PlayTimeRewardsConfig.GetReward(index).Seconds;

    public bool IsAvailableVideoReward(int index) => rewards[index].IsAvailableVideoReward;

    public bool IsAllRewardsClaimed() => rewards.TrueForAll(reward => reward.Reward.IsClaimed);

    public bool IsAllRewardsTimeCompleted() => rewards.Count == 0 || rewards[^1].IsComplete;

    public int GetCountAvailableRewards() => rewards.Count(reward => reward.IsAvailable);

    /// <summary>Called every frame. Announces one reward at a time.</summary>
    public void TryUpdateNextTimeRewardIndex()
    {
        if (nextTimeRewardIndex >= rewards.Count || !rewards[nextTimeRewardIndex].IsComplete)
            return;

        // Whoever hears of it may ask for the next one at once.
        var reward = rewards[nextTimeRewardIndex++];
        if (!reward.Reward.IsClaimed)
            OnCurrentTimeRewardIndexAvailable.Invoke(reward);
    }

    /// <returns>-1 after the last reward.</returns>
    public long GetNextRewardRemainingTimeSeconds()
    {
        TryUpdateNextTimeRewardIndex();
        return nextTimeRewardIndex < rewards.Count ? rewards[nextTimeRewardIndex].TotalSeconds - PlayTime : -1;
    }

    private void Build(int count, Func<int, bool> hasVideoReward)
    {
        nextTimeRewardIndex = 0;
        rewards.Clear();
        for (var i = 0; i < count; i++)
        {
            var config = CGameValuesConfig.PlayTimeRewardsConfig.GetReward(i);
            rewards.Add(new CPlayTimeReward(config, playTimeCounter, translation, new CReward(rewardFactory.Create(config.Reward)), hasVideoReward(i)));
        }
    }

    public sealed class CPlayTimeReward(
        CPlayTimeRewardConfig config, CPlayTimeCounter playTimeCounter, CQrTranslation translation, CReward reward, bool isAvailableVideoReward)
    {
        /// <summary>How long the player must have played today.</summary>
        public int TotalSeconds => config.Seconds;

        public CReward Reward { get; } = reward;

        /// <summary>A video gives the same once more.</summary>
        public bool IsAvailableVideoReward { get; set; } = isAvailableVideoReward;

        public bool IsComplete => playTimeCounter.GetTotalPlayTimeSeconds() >= TotalSeconds;
        public bool IsAvailable => IsComplete && !Reward.IsClaimed;

        public void SetClaimedVideoReward() => IsAvailableVideoReward = false;

        public override string ToString() => Reward.Reward switch
        {
            CCurrencyReward currency => $"{translation.GetCurrencyName(currency.Currency.Id)} {currency.Currency.Value}",
            CHeroReward hero => translation.GetHeroName(hero.HeroTemplate.Id) ?? "",
            _ => "None",
        };
    }
}
