/*
 * Keeps a separate claimed flag for each of three rewards of a tier, so taking one leaves the
 * others open. IsComplete is stored on its own, not derived from them.
 */
namespace ServerData;

/// <summary>The state of one tier of a pass.</summary>
public sealed class CPassRewardTransportData(
    bool isClaimedDefaultReward, bool isClaimedPremiumReward, bool isClaimedVideoReward, bool isComplete)
{
    public bool IsClaimedDefaultReward { get; private set; } = isClaimedDefaultReward;
    public bool IsClaimedPremiumReward { get; private set; } = isClaimedPremiumReward;
    public bool IsClaimedVideoReward { get; private set; } = isClaimedVideoReward;
    public bool IsComplete { get; private set; } = isComplete;
}
