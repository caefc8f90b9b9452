/*
 * Gives a developer a hero and an amount of one currency. Player experience takes its own way
 * through AddXp, because Wallet.Add returns it without adding anything.
 */
using ServerData;

namespace Server;

internal sealed class GiveToDeveloper : PlayerHandler<CDebugHitRequest>, IDeveloperHandler
{
    protected override CHitResponseBase Answer(CDebugHitRequest request, Player player)
    {
        player.Roster.AddForDeveloper(request.DebugHeroTransportData);
        if (request.Currency.Id == ECurrencyId.PlayerXp)
            player.AddXp(request.Currency.Value);
        else
            player.Receive(request.Currency);
        return new CDebugHitResponse();
    }
}
