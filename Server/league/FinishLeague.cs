/*
 * Pays out the ended league and begins the next one, whose record is what the answer carries.
 */
using ServerData;

namespace Server;

internal sealed class FinishLeague : PlayerHandler<CGetLeagueRewardRequest>
{
    protected override CHitResponseBase Answer(CGetLeagueRewardRequest request, Player player)
    {
        var respect = player.League.Finish();
        return new CGetLeagueRewardResponse(respect, player.League.ToRecord()!, player.LeaguePass.ToRecord());
    }
}
