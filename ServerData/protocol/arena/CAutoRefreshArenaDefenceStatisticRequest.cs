/*
 * Pairs a request that adds no fields to its token-based base with a response that brings the
 * counters of the defence.
 */
namespace ServerData;

/// <summary>Asks how the defence has fared.</summary>
public sealed class CAutoRefreshArenaDefenceStatisticRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.AutoRefreshArenaDefenceStatisticRequest, todayPlayTime), IAnsweredBy<CAutoRefreshArenaDefenceStatisticResponse>
{
    public CAutoRefreshArenaDefenceStatisticRequest() : this(0)
    {
    }
}

public sealed class CAutoRefreshArenaDefenceStatisticResponse(CArenaDefenceStatisticTransportData statistic)
    : CHitResponseBase(EHitId.AutoRefreshArenaDefenceStatisticResponse)
{
    public CAutoRefreshArenaDefenceStatisticResponse() : this(null!)
    {
    }

    /// <summary>
    /// Statistic stays null here although its type is not nullable, so check Error before reading
    /// the counters.
    /// </summary>
    public CAutoRefreshArenaDefenceStatisticResponse(EErrorState pError) : this() => Error = pError;

    public CArenaDefenceStatisticTransportData Statistic { get; private set; } = statistic;
}
