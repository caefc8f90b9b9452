/*
 * Asks the server to end the league and brings back the league data that follows.
 */
namespace ServerData;

/// <summary>Ends the league at once for a developer.</summary>
public sealed class CEndLeagueDebugRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.EndLeagueDebugRequest, todayPlayTime), IAnsweredBy<CEndLeagueDebugResponse>
{
    public CEndLeagueDebugRequest() : this(0)
    {
    }
}

public sealed class CEndLeagueDebugResponse(CLeagueTransportData newLeagueData)
    : CHitResponseBase(EHitId.EndLeagueDebugResponse)
{
    public CEndLeagueDebugResponse() : this(null!)
    {
    }

    /// <summary>
    /// Of the same type as CPlayerTransportData.League, but not declared nullable; the
    /// parameterless constructor still leaves null.
    /// </summary>
    public CLeagueTransportData NewLeagueData { get; private set; } = newLeagueData;
}
