/*
 * Looks up one competitor by public uid and returns the details. The answer does not repeat the
 * uid, so it has to be matched to its request.
 */
namespace ServerData;

/// <summary>Asks who a competitor is.</summary>
public sealed class CGetLeaguePlayerDetailRequest(string playerPublicUid, long todayPlayTime)
    : CHitRequestTokenBased(EHitId.GetLeaguePlayerDetailRequest, todayPlayTime), IAnsweredBy<CGetLeaguePlayerDetailResponse>
{
    public CGetLeaguePlayerDetailRequest() : this(null!, 0)
    {
    }

    public string PlayerPublicUid { get; private set; } = playerPublicUid;
}

public sealed class CGetLeaguePlayerDetailResponse(CCompetitionPlayerDetailTransportData playerDetail)
    : CHitResponseBase(EHitId.GetLeaguePlayerDetailResponse)
{
    /// <summary>
    /// PlayerDetail is null until it is filled.
    /// </summary>
    public CGetLeaguePlayerDetailResponse() : this(null!)
    {
    }

    public CCompetitionPlayerDetailTransportData PlayerDetail { get; private set; } = playerDetail;
}
