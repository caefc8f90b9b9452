/*
 * Carries one hero wish and one currency to the server; the answer adds no data of its own.
 */
namespace ServerData;

/// <summary>Gives a developer heroes and currencies.</summary>
public sealed class CDebugHitRequest(
    CDebugHeroTransportData debugHeroTransportData, SCurrency currency, long totalPlayTimes)
    : CHitRequestTokenBased(EHitId.DebugRequest, totalPlayTimes), IAnsweredBy<CDebugHitResponse>
{
    public CDebugHitRequest() : this(null!, default, 0)
    {
    }

    public CDebugHeroTransportData DebugHeroTransportData { get; private set; } = debugHeroTransportData;
    public SCurrency Currency { get; private set; } = currency;
}

/// <summary>
/// Its id is AddHeroDebugResponse, not a name built from DebugRequest, so search for both.
/// </summary>
public sealed class CDebugHitResponse() : CHitResponseBase(EHitId.AddHeroDebugResponse);
