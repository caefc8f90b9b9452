/*
 * Buys one level of a bonus for each record in turn, so repeated records pay for successive
 * levels.
 */
using ServerData;

namespace Server;

internal sealed class BuyRespect : PlayerHandler<CLeagueBuyRespectBonusHitRequest>
{
    protected override CHitResponseBase Answer(CLeagueBuyRespectBonusHitRequest request, Player player)
    {
        foreach (var record in request.Records)
            player.Respect.Buy(record.Affinity, record.Attribute);
        return new CLeagueBuyRespectBonusHitResponse();
    }
}
