namespace ServerData;

/// <summary>Asks how the defence has fared.</summary>
public sealed class CAutoRefreshArenaDefenceStatisticRequest(long todayPlayTime)
    : CHitRequestTokenBased(EHitId.AutoRefreshArenaDefenceStatisticRequest, todayPlayTime);

public sealed class CAutoRefreshArenaDefenceStatisticResponse(CArenaDefenceStatisticTransportData statistic)
    : CHitResponseBase(EHitId.AutoRefreshArenaDefenceStatisticResponse)
{
    public CAutoRefreshArenaDefenceStatisticResponse() : this(null!)
    {
    }

    public CArenaDefenceStatisticTransportData Statistic { get; private set; } = statistic;
}
