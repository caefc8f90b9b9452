using ServerData;

namespace Server;

/// <summary>What the player gets for the time played today.</summary>
public sealed class PlayTime(Player player) : PlayerPart(player)
{
    public long Seconds { get; private set; }

    /// <summary>When the game last told of it, or a little later if the game's clock was ahead.</summary>
    public long LastTime { get; private set; }

    public List<PlayTimeReward> Rewards { get; } = [];

    public bool AreAllClaimed => Rewards.TrueForAll(reward => reward.IsClaimed);

    /// <summary>Believes the game only as far as time has really passed.</summary>
    /// <param name="time">When the game counted: its request may have waited since, if only because the machine slept.</param>
    public void Follow(long seconds, long time)
    {
        var before = Seconds;
        Seconds = Math.Clamp(seconds, Seconds, Seconds + Math.Max(0, Player.Now.Ahead.Seconds - LastTime));
        LastTime = Math.Clamp(LastTime + Seconds - before, Math.Min(time, Player.Now.Seconds), Player.Now.Ahead.Seconds);
    }

    /// <summary>Begins a new day.</summary>
    public void Renew()
    {
        Seconds = 0;
        LastTime = Player.Now.Seconds;
        Rewards.Clear();
        Rewards.AddRange(CGameValuesConfig.PlayTimeRewardsConfig.GetRewards().Select(_ => new PlayTimeReward()));
    }

    /// <param name="byVideo">Gives a claimed reward a second time.</param>
    public Gain Claim(int index, bool byVideo)
    {
        Refusal.Unless(index >= 0 && index < Rewards.Count);
        var reward = Rewards[index];
        var rules = CGameValuesConfig.PlayTimeRewardsConfig.GetReward(index);
        Refusal.Unless(Seconds >= rules.Seconds && reward.IsClaimed == byVideo && !reward.IsVideoClaimed);
        if (byVideo)
        {
            reward.IsVideoClaimed = true;
            Player.Count(CDeeds.VideoWatched());
            return Player.Receive(rules.Reward);
        }

        Player.Count(CDeeds.PlayTimeRewardClaimed());
        reward.IsClaimed = true;
        var gain = Player.Receive(rules.Reward);
        if (AreAllClaimed)
            Player.Count(CDeeds.AllPlayTimeRewardsClaimed());
        return gain;
    }

    public CPlayTimeRewardsTransportData ToRecord() =>
        new([.. Rewards.Select(reward => new CPlayTimeRewardTransportData(reward.IsClaimed, !reward.IsVideoClaimed))], Seconds);
}

/// <summary>The state of one reward for play time.</summary>
public sealed class PlayTimeReward
{
    public bool IsClaimed { get; set; }
    public bool IsVideoClaimed { get; set; }
}
