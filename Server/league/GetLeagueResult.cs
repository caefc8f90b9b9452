/*
 * Shows the standings only once the league has ended, without paying rewards or beginning the
 * next.
 */
using ServerData;

namespace Server;

internal sealed class GetLeagueResult : PlayerHandler<CGetLeagueResultRequest>
{
    protected override CHitResponseBase Answer(CGetLeagueResultRequest request, Player player)
    {
        Refusal.Unless(player.League.HasEnded);
        return new CGetLeagueResultResponse(player.League.Standings);
    }
}
