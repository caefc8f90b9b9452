/*
 * Claims a treasure map reward by its index and returns what was generated for it. The result
 * comes as a currency, a hero or neither, and a failed claim carries an error in place of both.
 */
namespace ServerData;

/// <summary>Takes a step of the treasure map.</summary>
public sealed class CTreasureMapHitRequest(int rewardIndex, bool isNoAdsActive, long totalPlayTimeSeconds)
    : CHitRequestTokenBased(EHitId.ClaimTreasureMapRewardRequest, totalPlayTimeSeconds), IAnsweredBy<CTreasureMapHitResponse>
{
    public CTreasureMapHitRequest() : this(0, false, 0)
    {
    }

    public int RewardIndex { get; private set; } = rewardIndex;
    public bool IsNoAdsActive { get; private set; } = isNoAdsActive;
}

public sealed class CTreasureMapHitResponse(SCurrency generatedCurrency, CHeroTransportData? generatedHero)
    : CHitResponseBase(EHitId.ClaimTreasureMapRewardResponse)
{
    /// <summary>
    /// Default currency and no hero: the same content that an error answer has.
    /// </summary>
    public CTreasureMapHitResponse() : this(default, null)
    {
    }

    public CTreasureMapHitResponse(EErrorState pError) : this() => Error = pError;

    /// <summary>What the server has drawn for a random reward.</summary>
    public SCurrency GeneratedCurrency { get; private set; } = generatedCurrency;

    /// <summary>
    /// Null when the reward holds no generated hero.
    /// </summary>
    public CHeroTransportData? GeneratedHero { get; private set; } = generatedHero;
}
