namespace ServerData;

/// <summary>Tiers that take turns while the track of a pass is built.</summary>
public sealed class CPassRewardsCategory : CRewardsCategory<CPassRewardsCategory, CPassReward>
{
    public CPassRewardsCategory AddReward(IReward freeReward, IReward premiumReward) =>
        AddReward(new CPassReward(freeReward, premiumReward));
}
