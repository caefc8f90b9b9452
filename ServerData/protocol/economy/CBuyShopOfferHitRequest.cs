/*
 * Sends one or more purchases in a single request, one record for each. The answer brings back
 * what the server has drawn.
 */
namespace ServerData;

/// <summary>Buys offers of the shop.</summary>
public sealed class CBuyShopOfferHitRequest(List<CBuyShopOfferHitRecord> records, long todayPlayTime)
    : CMultiHitRequest<CBuyShopOfferHitRequest, CBuyShopOfferHitRecord>(EHitId.BuyShopOfferRequest, records, todayPlayTime), IAnsweredBy<CBuyShopOfferHitResponse>
{
    /// <summary>
    /// Starts with an empty list rather than null.
    /// </summary>
    public CBuyShopOfferHitRequest() : this([], 0)
    {
    }

    /// <summary>
    /// Wraps a single purchase in a list of one, so that it takes the same path as several.
    /// </summary>
    public CBuyShopOfferHitRequest(CBuyShopOfferHitRecord record, long todayPlayTime) : this([record], todayPlayTime)
    {
    }
}

public sealed class CBuyShopOfferHitRecord(EShopOfferId shopOfferId)
{
    public EShopOfferId ShopOfferId { get; private set; } = shopOfferId;
}

public sealed class CBuyShopOfferHitResponse(SCurrency generatedCurrencyReward, CHeroTransportData? generatedHeroReward)
    : CHitResponseBase(EHitId.BuyShopOfferResponse)
{
    public CBuyShopOfferHitResponse() : this(default, null)
    {
    }

    /// <summary>What the server has drawn for a random reward.</summary>
    public SCurrency GeneratedCurrencyReward { get; private set; } = generatedCurrencyReward;

    /// <summary>
    /// May be null, and is null in an answer made without arguments.
    /// </summary>
    public CHeroTransportData? GeneratedHeroReward { get; private set; } = generatedHeroReward;
}
