/*
 * Pairs a request that reports earned revenue with a response that adds no data to its base class.
 * The play time goes straight to the base request.
 */
namespace ServerData;

/// <summary>Reports what a rewarded video has earned.</summary>
public sealed class CRewardedVideoRevenueRequest(double revenue, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.RewardedVideoRevenueRequest, todayPlayTime), IAnsweredBy<CRewardedVideoRevenueResponse>
{
    public CRewardedVideoRevenueRequest() : this(0, 0)
    {
    }

    public double Revenue { get; private set; } = revenue;
}

public sealed class CRewardedVideoRevenueResponse() : CHitResponseBase(EHitId.RewardedVideoRevenueResponse);
