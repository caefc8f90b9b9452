/*
 * Answers with the record of the player's raids, and reads nothing from the request itself.
 */
using ServerData;

namespace Server;

internal sealed class GetDefenceStatistic : PlayerHandler<CAutoRefreshArenaDefenceStatisticRequest>
{
    protected override CHitResponseBase Answer(CAutoRefreshArenaDefenceStatisticRequest request, Player player) =>
        new CAutoRefreshArenaDefenceStatisticResponse(player.Arena.Raids.ToRecord());
}
