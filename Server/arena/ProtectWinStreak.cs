/*
 * Hands the payment type from the request to the player's arena, which does the protecting, and
 * answers without data.
 */
using ServerData;

namespace Server;

internal sealed class ProtectWinStreak : PlayerHandler<CStreakProtectionHitRequest>
{
    protected override CHitResponseBase Answer(CStreakProtectionHitRequest request, Player player)
    {
        player.Arena.ProtectWinStreak(request.TypePayment);
        return new CStreakProtectionHitResponse();
    }
}
