/*
 * Hands the chosen heroes to the player's arena as its defence; Raids.CatchUp plays no attacks
 * while that defence is empty.
 */
using ServerData;

namespace Server;

internal sealed class SetDefence : PlayerHandler<CArenaSetupDefenceRequest>
{
    protected override CHitResponseBase Answer(CArenaSetupDefenceRequest request, Player player)
    {
        player.Arena.SetDefence(request.Heroes);
        return new CArenaSetupDefenceResponse();
    }
}
