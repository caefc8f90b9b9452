/*
 * Claims the trader's payment for a video. The answer states no amount, so a caller learns from it
 * no more than the base class holds, such as Error.
 */
namespace ServerData;

/// <summary>Takes what the trader pays for watching a video.</summary>
public sealed class CClaimDailyRewardedVideoCurrencyInTraderRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ClaimDailyRewardedVideoCurrencyInTraderRequest, todayPlayTime), IAnsweredBy<CClaimDailyRewardedVideoCurrencyInTraderResponse>
{
    public CClaimDailyRewardedVideoCurrencyInTraderRequest() : this(0)
    {
    }
}

public sealed class CClaimDailyRewardedVideoCurrencyInTraderResponse()
    : CHitResponseBase(EHitId.ClaimDailyRewardedVideoCurrencyInTraderResponse)
{
    public CClaimDailyRewardedVideoCurrencyInTraderResponse(EErrorState pError) : this() => Error = pError;
}
