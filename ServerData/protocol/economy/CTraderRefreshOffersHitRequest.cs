/*
 * Asks for new trader offers and answers with the inputs they are drawn from, not with the offers
 * themselves. The request says what triggered the refresh. The response gives a seed, a timestamp
 * and the id of the special offers, which belong together and should be taken over as one set.
 */
namespace ServerData;

/// <summary>Asks the trader for new offers.</summary>
public sealed class CTraderRefreshOffersHitRequest(ETraderRefreshOffersMode refreshMode, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.TraderOffersRefreshRequest, todayPlayTime), IAnsweredBy<CTraderRefreshOffersHitResponse>
{
    /// <summary>
    /// The default mode is None, so a request built this way names no trigger.
    /// </summary>
    public CTraderRefreshOffersHitRequest() : this(default, 0)
    {
    }

    public ETraderRefreshOffersMode RefreshMode { get; private set; } = refreshMode;
}

/// <summary>What the new offers are drawn from.</summary>
public sealed class CTraderRefreshOffersHitResponse(
    int generationSeed, long generationTimestampSeconds, ETraderSpecialOffersId specialOffersId)
    : CHitResponseBase(EHitId.TraderOffersRefreshResponse)
{
    public CTraderRefreshOffersHitResponse() : this(0, 0, default)
    {
    }

    /// <summary>
    /// On an error the seed and timestamp stay 0 and must not be taken for a new draw.
    /// </summary>
    public CTraderRefreshOffersHitResponse(EErrorState pError) : this() => Error = pError;

    public int GenerationSeed { get; private set; } = generationSeed;
    public long GenerationTimestampSeconds { get; private set; } = generationTimestampSeconds;
    public ETraderSpecialOffersId SpecialOffersId { get; private set; } = specialOffersId;
}
