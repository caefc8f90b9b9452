/*
 * Moves a developer's player forward in time by adding to the stored offset, which Accounts
 * applies to the clock whenever it finds the player.
 */
using ServerData;

namespace Server;

internal sealed class MoveTimeOn : PlayerHandler<CFastForwardDebugHitRequest>, IDeveloperHandler
{
    protected override CHitResponseBase Answer(CFastForwardDebugHitRequest request, Player player)
    {
        player.TimeOffset += request.Seconds;
        return new CFastForwardDebugHitResponse();
    }
}
