/*
 * Buys the requested offers one after another through the player's shop and answers with their
 * gains merged into one.
 */
using ServerData;

namespace Server;

internal sealed class BuyFromShop : PlayerHandler<CBuyShopOfferHitRequest>
{
    protected override CHitResponseBase Answer(CBuyShopOfferHitRequest request, Player player)
    {
        var gain = request.Records.Select(record => player.Shop.Buy(record.ShopOfferId)).Aggregate((all, one) => all.And(one));
        return new CBuyShopOfferHitResponse(gain.Currency, gain.Hero);
    }
}
