/*
 * Claims one play time reward, picked by its index and the way of claiming. The answer brings the
 * currency gained together with task data.
 */
namespace ServerData;

/// <summary>Takes a reward for the time played today.</summary>
public sealed class CClaimPlayTimeRewardHitRequest(int rewardIndex, EPlayTimeRewardClaimType claimType, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ClaimPlayTimeRewardsRequest, todayPlayTime), IAnsweredBy<CClaimPlayTimeRewardHitResponse>
{
    public CClaimPlayTimeRewardHitRequest() : this(0, default, 0)
    {
    }

    public int RewardIndex { get; private set; } = rewardIndex;
    public EPlayTimeRewardClaimType ClaimType { get; private set; } = claimType;
}

public sealed class CClaimPlayTimeRewardHitResponse(SCurrency rewardCurrency, CTaskTransportData missionsTransportData)
    : CHitResponseBase(EHitId.ClaimPlayTimeRewardsResponse)
{
    public CClaimPlayTimeRewardHitResponse() : this(default, null!)
    {
    }

    /// <summary>
    /// Leaves RewardCurrency at its default and MissionTransportData null, so check Error before
    /// using either.
    /// </summary>
    public CClaimPlayTimeRewardHitResponse(EErrorState pError) : this() => Error = pError;

    public SCurrency RewardCurrency { get; private set; } = rewardCurrency;
    /// <summary>
    /// Singular here, while the constructor argument is called missionsTransportData.
    /// </summary>
    public CTaskTransportData MissionTransportData { get; private set; } = missionsTransportData;
}
