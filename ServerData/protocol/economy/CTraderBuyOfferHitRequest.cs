/*
 * Carries a purchase from the trader and its answer. The request hands a list of records to its
 * multi-hit base class, each record naming one offer by position, so one request can hold several
 * purchases. The response brings back heroes, sold offers, a task and what was generated as a
 * reward, or just an error.
 */
namespace ServerData;

/// <summary>Buys offers of the trader.</summary>
public sealed class CTraderBuyOfferHitRequest(List<CTraderBuyOfferHitRecord> records, long todayPlayTime)
    : CMultiHitRequest<CTraderBuyOfferHitRequest, CTraderBuyOfferHitRecord>(EHitId.TraderBuyOfferRequest, records, todayPlayTime), IAnsweredBy<CTraderBuyOfferHitResponse>
{
    /// <summary>
    /// Starts with an empty list, not null, so the base class gets a list that records can be added
    /// to.
    /// </summary>
    public CTraderBuyOfferHitRequest() : this([], 0)
    {
    }

    public CTraderBuyOfferHitRequest(CTraderBuyOfferHitRecord record, long todayPlayTime) : this([record], todayPlayTime)
    {
    }
}

public sealed class CTraderBuyOfferHitRecord(int offerIndex)
{
    /// <summary>The position among the present offers.</summary>
    public int OfferIndex { get; private set; } = offerIndex;
}

public sealed class CTraderBuyOfferHitResponse(
    CHeroTransportData[] heroes, int[] purchasedOffers, CTaskTransportData missionTransportData,
    bool canSendCompleteProgressionQuestToAnalytics, SCurrency generatedCurrencyReward,
    CHeroTransportData? generatedHeroReward)
    : CHitResponseBase(EHitId.TraderBuyOfferResponse)
{
    /// <summary>
    /// The null! only quiets the compiler: both arrays and the task really are null in a response
    /// built this way.
    /// </summary>
    public CTraderBuyOfferHitResponse() : this(null!, null!, null!, false, default, null)
    {
    }

    /// <summary>
    /// Runs the empty constructor first, so a failed answer holds the error and no payload. Look at
    /// Error before reading Heroes.
    /// </summary>
    public CTraderBuyOfferHitResponse(EErrorState pError) : this() => Error = pError;

    public CHeroTransportData[] Heroes { get; private set; } = heroes;
    public CTaskTransportData MissionTransportData { get; private set; } = missionTransportData;
    public int[] PurchasedOffers { get; private set; } = purchasedOffers;
    public SCurrency GeneratedCurrencyReward { get; private set; } = generatedCurrencyReward;
    /// <summary>
    /// Null when no hero was generated; the currency beside it is a struct and then holds its
    /// default instead.
    /// </summary>
    public CHeroTransportData? GeneratedHeroReward { get; private set; } = generatedHeroReward;
    public bool CanSendCompleteProgressionQuestToAnalytics { get; private set; } = canSendCompleteProgressionQuestToAnalytics;
}
