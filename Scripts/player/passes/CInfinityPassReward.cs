using Engine;
using ServerData;

namespace Client;

/// <summary>What a full tier's worth of points buys after the last tier of a pass, again and again.</summary>
public sealed class CInfinityPassReward(CPassRewards pass, IReward reward)
{
    private int countClaimedRewards;

    public IReward Reward { get; } = reward;

    public bool CanBeClaimed => pass.IsLastRewardCompleted && pass.HasEnoughMedals();

    /// <summary>The number of the tier that the next accepted claim stands for, counted on from the last one.</summary>
    public int GetTier() => pass.Count + ++countClaimedRewards;

    /// <summary>Whoever calls it has checked whether the player may.</summary>
    public void Claim(CPlayer player, Transform? vfxStart)
    {
        pass.SpendPoints();
        (Reward as ISetVfxPosition)?.SetVfxStartPosition(vfxStart);
        Reward.Claim(player, CAnalytics.ECurrencyChangedSource.HeroPassRewards, null);
    }

    public void SetupTransportData(CInfinityPassRewardTransportData data) => countClaimedRewards = data.CountClaimedRewards;

    public void ResetProgress() => countClaimedRewards = 0;

    public void TryRefreshValueByDivision(EDivisionId division) => CPassReward.TryRefreshValueByDivision(Reward, division);
}
