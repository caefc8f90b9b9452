using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// The reward track of a pass, as <see cref="SPassTrack"/> counts it here and on the server.
/// </summary>
public abstract class CPassRewards
{
    /// <summary>After the player has seen the offer of the premium pass, it does not come by itself for so many seconds.</summary>
    private const int AutoOpenPackMenuDelay = 300;

    /// <summary>Points have filled a tier.</summary>
    public readonly CEvent<EPassRewardId> OnTaskComplete = new();

    private SPassTrack track;

    protected CPassRewards(CPassRewardsConfig config, CPlayer player, IReward.Factory rewardFactory)
    {
        Config = config;
        Player = player;
        Rewards = Array.ConvertAll(config.GetPassRewards(), tier => new CPassReward(tier, rewardFactory));
        InfinityReward = new CInfinityPassReward(this, rewardFactory.Create(config.InfinityReward));
        track = new SPassTrack(config, 0, 0, false);
    }

    public CPassRewardsConfig Config { get; }

    /// <summary>The tiers in their order.</summary>
    public IReadOnlyList<CPassReward> Rewards { get; }

    public CInfinityPassReward InfinityReward { get; }

    /// <inheritdoc cref="SPassTrack.Tier"/>
    public int CurrentActiveRewardIndex => track.Tier;

    /// <inheritdoc cref="SPassTrack.Points"/>
    public int CountPoints => track.Points;

    public bool HasDefaultPremium { get; private set; }
    public bool HasExtraPremium { get; private set; }

    /// <summary>In unix seconds.</summary>
    public long PopupAvailableTime { get; private set; }

    public abstract EPassRewardId PassId { get; }

    public bool HasAnyPremium => HasDefaultPremium || HasExtraPremium;
    public int Count => Rewards.Count;
    public int CountPointsPerSlot => Config.CountPointsPerReward;
    public bool IsLastRewardCompleted => track.IsFull;
    public bool CanAutoOpenPackMenu => PopupAvailableTime < CTime.UnixTimestamp();

    /// <summary>Whether the premium pass is for sale.</summary>
    public virtual bool CanBePurchased => !HasAnyPremium;

    /// <summary>Tiers can be claimed and bought.</summary>
    public virtual bool IsRunning => true;

    protected CPlayer Player { get; }

    /// <summary>Whether a banner tells of filled tiers.</summary>
    protected abstract bool CanSendDataToNotifications { get; }

    /// <summary>1 on the first day of the season.</summary>
    public abstract int GetPassDay();

    public virtual void SetupTransportData(CPassRewardsTransportData data)
    {
        if (data?.Rewards is not { Length: > 0 } tiers)
            return;

        for (var i = 0; i < Math.Min(Count, tiers.Length); i++)
            Rewards[i].SetupTransportData(tiers[i]);
        track = new SPassTrack(Config, data.CurrentActiveRewardIndex, data.CountMedals, Rewards[^1].IsComplete);
        InfinityReward.SetupTransportData(data.InfinityReward);
        (HasDefaultPremium, HasExtraPremium) = (data.HasDefaultPremium, data.HasExtraPremium);
        RefreshRewards();
    }

    public void AddPoints(int count)
    {
        Follow(track.Add(count, PassId, out var deeds));
        foreach (var deed in deeds)
            Player.ReportMission(Player.Count(deed));
        if (deeds.Length > 0 && CanSendDataToNotifications)
            OnTaskComplete.Invoke(PassId);
    }

    /// <summary>Whoever spends points asks first whether they are there.</summary>
    public void SpendPoints(int count) => track = track with { Points = CountPoints - count };

    /// <summary>Spends as many as the repeating reward costs.</summary>
    public void SpendPoints() => SpendPoints(CountPointsPerSlot);

    public bool HasEnoughMedals() => CountPoints >= CountPointsPerSlot;

    /// <summary>Either grade replaces the other.</summary>
    public void UnlockPremium(bool isExtraPremium) => (HasDefaultPremium, HasExtraPremium) = (!isExtraPremium, isExtraPremium);

    public CPassReward GetPassReward(int index) => Rewards[index];

    public CPassReward GetActivePassReward() => Rewards[CurrentActiveRewardIndex];

    /// <inheritdoc cref="SPassTrack.UnlockPrice"/>
    public SCurrency GetUnlockPrice() => track.UnlockPrice;

    /// <summary>Opens the present tier, which has been paid for. The points in it are lost.</summary>
    /// <returns>Whether this has completed the mission.</returns>
    public bool UnlockCurrentPassReward()
    {
        Follow(track.OpenTier());
        return Player.Count(CDeeds.PassTierUnlocked(PassId));
    }

    public bool HasAnyRewardsToClaim() => GetCountRewardsToClaim() > 0;

    /// <summary>Second helpings for a video do not count, and all that waits behind the last tier counts as one.</summary>
    public int GetCountRewardsToClaim()
    {
        var count = InfinityReward.CanBeClaimed ? 1 : 0;
        for (var i = 0; i < Rewards.Count; i++)
            if (Rewards[i] is { IsComplete: true } tier)
                count += (tier.IsClaimedFreeReward ? 0 : 1) + (tier.IsClaimedPremiumReward || !HasAnyPremium ? 0 : 1);
        return count;
    }

    public void RefreshAutoOpenPackMenuTime() => PopupAvailableTime = CTime.UnixTimestamp() + AutoOpenPackMenuDelay;

    /// <summary>Begins the track anew.</summary>
    public void ResetProgress()
    {
        HasDefaultPremium = HasExtraPremium = false;
        track = new SPassTrack(Config, 0, 0, false);
        InfinityReward.ResetProgress();
        foreach (var tier in Rewards)
            tier.ResetProgress();
    }

    /// <summary>How many respect points a reward brings depends on the division in which the league pass began.</summary>
    protected void RefreshRewards()
    {
        var division = Player.LeaguePassRewards.RewardDivision;
        foreach (var tier in Rewards)
            tier.RefreshRewards(division);
        InfinityReward.TryRefreshValueByDivision(division);
    }

    private void Follow(SPassTrack next)
    {
        for (var i = track.Tier; i < next.CountOpenTiers; i++)
            Rewards[i].Complete();
        track = next;
    }
}
