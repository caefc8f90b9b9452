/*
 * Hands out the player's booked purchases that still wait, and answers with their offer ids.
 */
using ServerData;

namespace Server;

internal sealed class ClaimPurchases : PlayerHandler<CClaimPurchaseRequest>
{
    protected override CHitResponseBase Answer(CClaimPurchaseRequest request, Player player) =>
        new CClaimPurchaseResponse(Array.ConvertAll(player.Purchases.Claim(), offer => new CPurchaseTransportData(offer)));
}
