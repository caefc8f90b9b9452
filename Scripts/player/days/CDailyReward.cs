/*
 * Decides whether one day's reward can be taken, and hands it out. Its state is worked out at each
 * read from the counter and date in the player's daily rewards, so one claim also changes what the
 * other days report. TryClaim pays the reward, moves that shared counter on, and then tells
 * listeners, notifications, analytics and the server.
 */
using Engine;
using ServerData;
using VornEngine;
using static ServerData.CDailyRewardsConfig;

namespace Client;

/// <summary>The reward of one day.</summary>
public sealed class CDailyReward
{
    public readonly CEvent OnClaimed = new();

    private readonly CPlayer player;
    private readonly CDailyRewardConfig dailyRewardConfig;
    private readonly CServerHits serverHits;
    private readonly CNotificationsManager notificationsManager;
    private readonly CAnalytics analytics;
    private readonly CTooltipManager tooltipManager;

    public CDailyReward(
        CDailyRewardConfig dailyRewardConfig, CPlayer player, CServerHits serverHits, CNotificationsManager notificationsManager,
        IReward.Factory rewardFactory, CAnalytics analytics, CTooltipManager tooltipManager)
    {
        this.dailyRewardConfig = dailyRewardConfig;
        this.player = player;
        this.serverHits = serverHits;
        this.notificationsManager = notificationsManager;
        this.analytics = analytics;
        this.tooltipManager = tooltipManager;
        Reward = rewardFactory.Create(dailyRewardConfig.Reward);
    }

    public int Day => dailyRewardConfig.Day;
    public IReward Reward { get; }
    public bool IsClaimed => DailyRewards.LastDailyRewardClaimed >= Day;
    public bool IsClaimable => IsNext && !DailyRewards.HasClaimedDailyRewardToday;
    public bool IsClaimableTomorrow => IsNext && DailyRewards.HasClaimedDailyRewardToday;

    private CPlayerDailyRewards DailyRewards => player.DailyRewards;
    /// <summary>
    /// Days are taken strictly in order: with 3 as the last claimed, day 3 counts as claimed, day 4
    /// is next and day 5 is neither.
    /// </summary>
    private bool IsNext => DailyRewards.LastDailyRewardClaimed + 1 == Day;

    public bool TryClaim(long todayPlayTime)
    {
        if (!IsClaimable)
        {
            tooltipManager.DailyRewardsTooltips.RewardNotReady();
            return false;
        }

        Reward.Claim(player, CAnalytics.ECurrencyChangedSource.DailyReward, null);
        // Raises the counter to this Day and stores today's date before anyone is told, so
        // listeners already see IsClaimed as true.
        DailyRewards.SetDailyRewardClaimed();
        OnClaimed.Invoke();
        notificationsManager.RefreshDailyRewardNotification();
        // The counter has been raised by now, so this reports Day itself.
        analytics.DailyRewardClaimed(DailyRewards.LastDailyRewardClaimed);
        serverHits.Hit<CClaimDailyRewardHitRequest, CClaimDailyRewardHitResponse>(new CClaimDailyRewardHitRequest(todayPlayTime)).Go();
        return true;
    }

    public sealed class Factory : Factory<CDailyRewardConfig, CDailyReward>
    {
        /// <summary>One for each day but the last, which the screen shows apart.</summary>
        public CDailyReward[] Create(SDailyRewardsSequence sequence) => [.. sequence.DailyRewards.Select(Create)];

        /// <summary>
        /// The sequence holds the final reward without a config, so one is made from the last day's
        /// number.
        /// </summary>
        public CDailyReward CreateFinal(SDailyRewardsSequence sequence) => Create(new CDailyRewardConfig(sequence.LastDay, sequence.FinalReward));
    }
}
