/*
 * Ends the player's league at once for a developer and answers with its record. A player without a
 * division is refused first.
 */
using ServerData;

namespace Server;

internal sealed class EndLeague : PlayerHandler<CEndLeagueDebugRequest>, IDeveloperHandler
{
    protected override CHitResponseBase Answer(CEndLeagueDebugRequest request, Player player)
    {
        Refusal.Unless(player.League.Division != EDivisionId.None);
        player.League.EndForDeveloper();
        return new CEndLeagueDebugResponse(player.League.ToRecord()!);
    }
}
