using ServerData;

namespace Server;

/// <summary>Opponents whom the server plays attack nobody.</summary>
internal sealed class GetDefenceStatistic : PlayerHandler<CAutoRefreshArenaDefenceStatisticRequest>
{
    protected override CHitResponseBase Answer(CAutoRefreshArenaDefenceStatisticRequest request, Player player) =>
        new CAutoRefreshArenaDefenceStatisticResponse(new CArenaDefenceStatisticTransportData(0, 0, 0, 0, 0, 0));
}
