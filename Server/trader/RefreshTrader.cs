/*
 * Refreshes the trader's offers in the requested way and returns the seed, time and special offers
 * that now describe them.
 */
using ServerData;

namespace Server;

internal sealed class RefreshTrader : PlayerHandler<CTraderRefreshOffersHitRequest>
{
    protected override CHitResponseBase Answer(CTraderRefreshOffersHitRequest request, Player player)
    {
        player.Trader.Refresh(request.RefreshMode);
        return new CTraderRefreshOffersHitResponse(player.Trader.Seed, player.Trader.GenerationTime, player.Trader.SpecialOffers);
    }
}
