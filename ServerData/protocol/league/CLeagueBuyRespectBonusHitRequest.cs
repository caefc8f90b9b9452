/*
 * Buys respect bonuses in batches: the request passes a list of records to its multi-hit base
 * class, and the response confirms without any data of its own.
 */
namespace ServerData;

/// <summary>Buys levels of respect bonuses.</summary>
public sealed class CLeagueBuyRespectBonusHitRequest(List<CLeagueBuyRespectBonusHitRecord> records, long todayPlayTime)
    : CMultiHitRequest<CLeagueBuyRespectBonusHitRequest, CLeagueBuyRespectBonusHitRecord>(EHitId.LeagueBuyRespectBonusRequest, records, todayPlayTime), IAnsweredBy<CLeagueBuyRespectBonusHitResponse>
{
    public CLeagueBuyRespectBonusHitRequest() : this([], 0)
    {
    }

    /// <summary>
    /// Puts a single purchase into a list of one.
    /// </summary>
    public CLeagueBuyRespectBonusHitRequest(CLeagueBuyRespectBonusHitRecord record, long todayPlayTime) : this([record], todayPlayTime)
    {
    }
}

/// <summary>
/// Says only which bonus is bought; it holds neither a level nor a price.
/// </summary>
public sealed class CLeagueBuyRespectBonusHitRecord(EAffinity affinity, CHeroRespect.EAttribute attribute)
{
    public EAffinity Affinity { get; private set; } = affinity;
    public CHeroRespect.EAttribute Attribute { get; private set; } = attribute;
}

public sealed class CLeagueBuyRespectBonusHitResponse() : CHitResponseBase(EHitId.LeagueBuyRespectBonusResponse);
