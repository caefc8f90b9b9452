namespace ServerData;

/// <summary>Takes what the trader pays for watching a video.</summary>
public sealed class CClaimDailyRewardedVideoCurrencyInTraderRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ClaimDailyRewardedVideoCurrencyInTraderRequest, todayPlayTime);

public sealed class CClaimDailyRewardedVideoCurrencyInTraderResponse()
    : CHitResponseBase(EHitId.ClaimDailyRewardedVideoCurrencyInTraderResponse);
