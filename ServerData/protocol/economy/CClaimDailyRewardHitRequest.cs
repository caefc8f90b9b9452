/*
 * Claims the daily reward and brings back what was drawn. The request names neither a day nor a
 * reward, only the play time that goes to its base class.
 */
namespace ServerData;

/// <summary>Takes today's daily reward.</summary>
public sealed class CClaimDailyRewardHitRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.ClaimDailyRewardRequest, todayPlayTime), IAnsweredBy<CClaimDailyRewardHitResponse>
{
    public CClaimDailyRewardHitRequest() : this(0)
    {
    }
}

public sealed class CClaimDailyRewardHitResponse(SCurrency generatedCurrencyReward, CHeroTransportData? generatedHeroReward)
    : CHitResponseBase(EHitId.ClaimDailyRewardResponse)
{
    public CClaimDailyRewardHitResponse() : this(default, null)
    {
    }

    /// <summary>What the server has drawn for a random reward.</summary>
    public SCurrency GeneratedCurrencyReward { get; private set; } = generatedCurrencyReward;

    /// <summary>
    /// Null in an answer made without arguments, while the currency is then a default value.
    /// </summary>
    public CHeroTransportData? GeneratedHeroReward { get; private set; } = generatedHeroReward;
}
