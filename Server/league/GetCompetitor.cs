/*
 * Looks up the details of one competitor by public id; an unknown id is refused.
 */
using ServerData;

namespace Server;

internal sealed class GetCompetitor : PlayerHandler<CGetLeaguePlayerDetailRequest>
{
    protected override CHitResponseBase Answer(CGetLeaguePlayerDetailRequest request, Player player) =>
        new CGetLeaguePlayerDetailResponse(player.League.DetailOf(request.PlayerPublicUid));
}
