namespace ServerData;

/// <summary>How far a pass is filled: points open one tier after the other, and behind the last one they buy a reward that repeats.</summary>
/// <param name="Tier">The tier that is being filled. It stays on the last one.</param>
/// <param name="Points">Those in the tier; behind the last one, what has not been turned into rewards.</param>
/// <param name="IsFull">The last tier is open.</param>
public readonly record struct SPassTrack(CPassRewardsConfig Rules, int Tier, int Points, bool IsFull)
{
    public int CountOpenTiers => IsFull ? Tier + 1 : Tier;

    /// <summary>How many repeating rewards wait.</summary>
    public int CountInfinityRewards => IsFull ? Points / Rules.CountPointsPerReward : 0;

    /// <summary>What the present tier costs now. The fuller it is, the cheaper.</summary>
    public SCurrency UnlockPrice
    {
        get
        {
            var price = Rules.UnlockRewardsSlotMaxPrice.Currency;
            var missing = 1 - (float)Points / Rules.CountPointsPerReward;
            return new SCurrency(price.Id, Math.Max(1, (int)MathF.Round(missing * price.Value)));
        }
    }

    /// <param name="deeds">What this counts for quests. The last tier does not, nor do the points that go beyond it at once.</param>
    public SPassTrack Add(int points, EPassRewardId pass, out CDeed[] deeds)
    {
        var next = this with { Points = Points + points };
        if (IsFull)
        {
            var rewards = next.CountInfinityRewards - CountInfinityRewards;
            deeds = rewards > 0 ? [CDeeds.InfinityRewardsUnlocked(pass, rewards)] : [];
            return next;
        }

        while (next.Points >= Rules.CountPointsPerReward && !next.IsFull)
            next = next.OpenTier() with { Points = next.Points - Rules.CountPointsPerReward };
        deeds = [.. Enumerable.Repeat(CDeeds.PassTierUnlocked(pass), next.Tier - Tier)];
        return next;
    }

    /// <summary>Opens the present tier. The points in it are lost.</summary>
    public SPassTrack OpenTier() =>
        Tier + 1 < Rules.CountTiers ? this with { Tier = Tier + 1, Points = 0 } : this with { Points = 0, IsFull = true };
}
