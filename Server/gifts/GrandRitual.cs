using ServerData;

namespace Server;

/// <summary>The day's chain of summons. Its first heroes are the same for every player.</summary>
public sealed class GrandRitual(Player player) : OfferChain(player)
{
    /// <summary>How many of the fixed heroes have come out of the scrolls of a rarity.</summary>
    public Dictionary<EScrollRarity, int> CountFirstHeroes { get; } = [];

    private protected override IReadOnlyList<CBaseOfferConfig> Offers => CGameValuesConfig.GrandRitualConfig.GetOffers();

    public CGrandRitualTransportData ToRecord() => new(
        Index, IsFinished, CountFirstHeroes.GetValueOrDefault(EScrollRarity.Common), CountFirstHeroes.GetValueOrDefault(EScrollRarity.Uncommon),
        CountFirstHeroes.GetValueOrDefault(EScrollRarity.Rare), CountFirstHeroes.GetValueOrDefault(EScrollRarity.Epic));
}
