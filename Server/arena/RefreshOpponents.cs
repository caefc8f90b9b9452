/*
 * Has the player's arena refresh the opponents for the given payment. The answer reads the list
 * and its time only afterwards, so that it carries the new state.
 */
using ServerData;

namespace Server;

internal sealed class RefreshOpponents : PlayerHandler<CArenaGenerateEnemiesRequest>
{
    protected override CHitResponseBase Answer(CArenaGenerateEnemiesRequest request, Player player)
    {
        player.Arena.RefreshOpponents(request.RefreshPayment);
        return new CArenaGenerateEnemiesResponse(player.Arena.OpponentsToRecord(), player.Arena.OpponentsTime, request.RefreshPayment);
    }
}
