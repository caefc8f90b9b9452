/*
 * Fetches the final standings of a league. The request has no field to name a league, so the
 * choice is left to the receiver.
 */
namespace ServerData;

/// <summary>Asks how a league has ended.</summary>
public sealed class CGetLeagueResultRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.GetLeagueResultRequest, todayPlayTime), IAnsweredBy<CGetLeagueResultResponse>
{
    public CGetLeagueResultRequest() : this(0)
    {
    }
}

public sealed class CGetLeagueResultResponse(CCompetitionPlayerTransportData[] finalStandings)
    : CHitResponseBase(EHitId.GetLeagueResultResponse)
{
    /// <summary>
    /// FinalStandings starts as null, not as an empty array.
    /// </summary>
    public CGetLeagueResultResponse() : this(null!)
    {
    }

    public CCompetitionPlayerTransportData[] FinalStandings { get; private set; } = finalStandings;
}
