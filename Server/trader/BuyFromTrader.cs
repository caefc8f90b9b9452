/*
 * Buys the requested trader offers in order and answers with the merged gains, the single heroes
 * and the state of the mission.
 */
using ServerData;

namespace Server;

internal sealed class BuyFromTrader : PlayerHandler<CTraderBuyOfferHitRequest>
{
    protected override CHitResponseBase Answer(CTraderBuyOfferHitRequest request, Player player)
    {
        // Read before buying, because the answer reports completion only if these purchases
        // brought it about.
        var wasComplete = player.Mission.IsComplete;
        var gains = request.Records.ConvertAll(record => player.Trader.Buy(record.OfferIndex));
        var all = gains.Aggregate((first, next) => first.And(next));
        return new CTraderBuyOfferHitResponse(
            [.. gains.Select(gain => gain.Hero).OfType<CHeroTransportData>()], [.. request.Records.Select(record => record.OfferIndex)],
            player.Mission.ToRecord(), player.Mission.IsComplete && !wasComplete, all.Currency, all.Hero);
    }
}
