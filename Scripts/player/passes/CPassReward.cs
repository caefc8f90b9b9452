/*
 * Keeps the state of one tier: whether it is filled and which of its three claims are taken.
 * CPassRewards completes and resets it and passes on the server's numbers, while CPassClaimer
 * reads the flags and then calls Claim. The two reward objects are made once and stay, so a new
 * division only refreshes their values.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>A tier of a pass: a reward for everybody, which a video pays a second time, and one for owners of the premium pass.</summary>
public sealed class CPassReward(CPassRewardConfig config, IReward.Factory rewardFactory)
{
    public IReward PremiumReward { get; } = rewardFactory.Create(config.PremiumReward);
    public IReward FreeReward { get; } = rewardFactory.Create(config.FreeReward);

    public bool IsComplete { get; private set; }
    public bool IsClaimedFreeReward { get; private set; }
    public bool IsClaimedVideoReward { get; private set; }
    public bool IsClaimedPremiumReward { get; private set; }

    /// <summary>Whoever calls it has checked whether the player may.</summary>
    public void Claim(CPlayer player, bool isPremium, bool isVideoReward, Transform? vfxStart)
    {
        // Premium comes first: if both arguments were true, only the premium claim would be marked
        // and paid.
        if (isPremium)
            IsClaimedPremiumReward = true;
        else if (isVideoReward)
            IsClaimedVideoReward = true;
        else
            IsClaimedFreeReward = true;

        var reward = isPremium ? PremiumReward : FreeReward;
        (reward as ISetVfxPosition)?.SetVfxStartPosition(vfxStart);
        reward.Claim(player, CAnalytics.ECurrencyChangedSource.HeroPassRewards, null);
    }

    public void Complete() => IsComplete = true;

    public void SetupTransportData(CPassRewardTransportData data)
    {
        // The server's flags replace the local ones, including a claim made here that the data
        // does not contain yet.
        IsComplete = data.IsComplete;
        IsClaimedFreeReward = data.IsClaimedDefaultReward;
        IsClaimedVideoReward = data.IsClaimedVideoReward;
        IsClaimedPremiumReward = data.IsClaimedPremiumReward;
    }

    public void ResetProgress() => IsComplete = IsClaimedFreeReward = IsClaimedVideoReward = IsClaimedPremiumReward = false;

    public void RefreshRewards(EDivisionId division)
    {
        TryRefreshValueByDivision(FreeReward, division);
        TryRefreshValueByDivision(PremiumReward, division);
    }

    /// <summary>
    /// Only respect rewards depend on the division; for other kinds the cast gives null and nothing
    /// happens.
    /// </summary>
    public static void TryRefreshValueByDivision(IReward reward, EDivisionId division) => (reward as CRespectCurrencyReward)?.RefreshValue(division);
}
