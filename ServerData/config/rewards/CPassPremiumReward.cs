namespace ServerData;

/// <summary>Opens the premium track of a pass, or the one above it.</summary>
public sealed class CPassPremiumReward(EPassRewardId passId, bool isExtraPremium) : IReward
{
    public EPassRewardId PassId { get; } = passId;
    public bool IsExtraPremium { get; } = isExtraPremium;
}
