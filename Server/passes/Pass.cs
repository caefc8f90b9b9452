using ServerData;

namespace Server;

/// <summary>The reward track of a pass: points fill one tier after the other, and after the last one they buy a reward that repeats.</summary>
public abstract class Pass(Player player) : PlayerPart(player)
{
    public List<PassTier> Tiers { get; } = [];

    /// <summary>The tier that is being filled. It stays on the last one.</summary>
    public int ActiveTier { get; private set; }

    public int Points { get; private set; }
    public int CountInfinityRewards { get; private set; }
    public bool HasDefaultPremium { get; private set; }
    public bool HasExtraPremium { get; private set; }

    /// <summary>The track began anew since the player last saw it.</summary>
    public bool IsRefreshed { get; private set; }

    private protected abstract EPassRewardId Id { get; }
    private protected abstract CPassRewardsConfig Rules { get; }

    public bool HasAnyPremium => HasDefaultPremium || HasExtraPremium;

    /// <summary>It is about to begin anew, which would take away what is bought now.</summary>
    public abstract bool IsOver { get; }

    private SPassTrack Track
    {
        get => new(Rules, ActiveTier, Points, Tiers[^1].IsComplete);
        set
        {
            for (var i = ActiveTier; i < value.CountOpenTiers; i++)
                Tiers[i].IsComplete = true;
            (ActiveTier, Points) = (value.Tier, value.Points);
        }
    }

    public void AddPoints(int count)
    {
        Track = Track.Add(count, Id, out var deeds);
        foreach (var deed in deeds)
            Player.Count(deed);
    }

    /// <summary>Opens the present tier for its price.</summary>
    public void BuyTier(int index)
    {
        Refusal.Unless(index == ActiveTier && !Track.IsFull);
        Player.Wallet.Pay(Track.UnlockPrice);
        Track = Track.OpenTier();
        Player.Count(CDeeds.PassTierUnlocked(Id));
    }

    public void Claim(CClaimPassRewardRecord record)
    {
        if (record.RewardType == EPassRewardType.Infinity)
        {
            Refusal.Unless(Track.CountInfinityRewards > 0);
            Points -= Rules.CountPointsPerReward;
            CountInfinityRewards++;
            Player.Receive(Rules.InfinityReward);
            return;
        }

        Refusal.Unless(record.IndexPass >= 0 && record.IndexPass < Tiers.Count);
        var rules = Rules.GetPassRewards()[record.IndexPass];
        var isPremium = record.RewardType == EPassRewardType.Premium;
        Refusal.Unless(!isPremium || HasAnyPremium);
        Tiers[record.IndexPass].Claim(isPremium, record.RewardedVideoInfo.UseRewardedVideo);
        if (record.RewardedVideoInfo.UseRewardedVideo)
            Player.Count(CDeeds.VideoWatched());
        Player.Receive(isPremium ? rules.PremiumReward : rules.FreeReward);
    }

    /// <summary>Either grade replaces the other.</summary>
    public virtual void UnlockPremium(bool isExtra)
    {
        HasDefaultPremium = !isExtra;
        HasExtraPremium = isExtra;
        if (!isExtra)
            return;
        foreach (var reward in Rules.GetExtraPremiumRewards())
            Player.Receive(reward);
    }

    /// <summary>Begins the track anew.</summary>
    public void Reset()
    {
        IsRefreshed = Tiers.Count > 0;
        Tiers.Clear();
        AddNewTiers();
        ActiveTier = Points = CountInfinityRewards = 0;
        HasDefaultPremium = HasExtraPremium = false;
    }

    /// <summary>An earlier version may have had fewer tiers, or no such pass at all.</summary>
    public void AddNewTiers() => Tiers.AddRange(Rules.GetPassRewards().Skip(Tiers.Count).Select(_ => new PassTier()));

    public CPassRewardsTransportData ToRecord()
    {
        var record = new CPassRewardsTransportData(
            [.. Tiers.Select(tier => tier.ToRecord())], new CInfinityPassRewardTransportData(Track.CountInfinityRewards == 0, CountInfinityRewards),
            ActiveTier, Points, HasDefaultPremium, HasExtraPremium, IsRefreshed);
        IsRefreshed = false;
        return record;
    }
}

/// <summary>What a player has of one tier.</summary>
public sealed class PassTier
{
    public bool IsComplete { get; set; }
    public bool IsFreeClaimed { get; private set; }
    public bool IsPremiumClaimed { get; private set; }
    public bool IsVideoClaimed { get; private set; }

    /// <summary>A video pays the free reward a second time.</summary>
    public void Claim(bool isPremium, bool byVideo)
    {
        Refusal.Unless(IsComplete && !(isPremium ? IsPremiumClaimed : byVideo ? IsVideoClaimed : IsFreeClaimed));
        if (isPremium)
            IsPremiumClaimed = true;
        else if (byVideo)
            IsVideoClaimed = true;
        else
            IsFreeClaimed = true;
    }

    public CPassRewardTransportData ToRecord() => new(IsFreeClaimed, IsPremiumClaimed, IsVideoClaimed, IsComplete);
}
