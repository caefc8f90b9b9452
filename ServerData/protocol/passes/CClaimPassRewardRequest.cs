/*
 * Claims rewards on a pass, singly or in a batch. A record says which pass, which tier and which
 * track, and the response returns the accepted records, which are the ones to apply.
 */
namespace ServerData;

/// <summary>Takes rewards from the track of a pass.</summary>
public sealed class CClaimPassRewardRequest(List<CClaimPassRewardRecord> records, long todayPlayTime)
    : CMultiHitRequest<CClaimPassRewardRequest, CClaimPassRewardRecord>(EHitId.ClaimPassRewardRequest, records, todayPlayTime), IAnsweredBy<CClaimPassRewardResponse>
{
    public CClaimPassRewardRequest() : this([], 0)
    {
    }

    public CClaimPassRewardRequest(CClaimPassRewardRecord record, long todayPlayTime) : this([record], todayPlayTime)
    {
    }
}

/// <summary>
/// The tier alone is ambiguous, as one tier holds several rewards with their own claimed flags. An
/// IndexPass of 3 with Premium means the premium reward of the fourth tier.
/// </summary>
public sealed class CClaimPassRewardRecord(
    EPassRewardId passRewardId, int indexPass, EPassRewardType rewardType, SRewardedVideoInfo rewardedVideoInfo)
{
    public EPassRewardId PassRewardId { get; private set; } = passRewardId;

    /// <summary>The tier, from 0.</summary>
    public int IndexPass { get; private set; } = indexPass;

    public EPassRewardType RewardType { get; private set; } = rewardType;
    public SRewardedVideoInfo RewardedVideoInfo { get; private set; } = rewardedVideoInfo;
}

public sealed class CClaimPassRewardResponse(List<CClaimPassRewardRecord> records)
    : CHitResponseBase(EHitId.ClaimPassRewardResponse)
{
    public CClaimPassRewardResponse() : this(null!)
    {
    }

    /// <summary>
    /// Records is null here and not empty, so a loop over it would throw; look at Error first.
    /// </summary>
    public CClaimPassRewardResponse(EErrorState pError) : this() => Error = pError;

    /// <summary>What the server has accepted.</summary>
    public List<CClaimPassRewardRecord> Records { get; private set; } = records;
}
