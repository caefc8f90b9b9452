/*
 * Supplies the map's rewards as the chain of offers; the base class handles order, payment and
 * progress.
 */
using ServerData;

namespace Server;

/// <summary>The day's treasure map.</summary>
public sealed class TreasureMap(Player player) : OfferChain(player)
{
    private protected override IReadOnlyList<CBaseOfferConfig> Offers => CGameValuesConfig.TreasureMapConfig.GetRewards();

    public CTreasureMapTransportData ToRecord() => new(Index, IsFinished);
}
