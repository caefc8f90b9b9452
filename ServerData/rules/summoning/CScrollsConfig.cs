/*
 * Builds the table of scrolls, each paid with one piece of its own scroll currency, and keeps it
 * as a list in the order of adding and as a dictionary by rarity. AddScroll returns the new
 * config, so the constructor chains video and rarities onto it. Adding a rarity reads
 * CGameValuesConfig.Heroes, which must be ready before this constructor runs.
 */
using static ServerData.EHeroRarity;

namespace ServerData;

/// <summary>The scrolls with their prices and chances.</summary>
public sealed class CScrollsConfig
{
    public const int MultiSummonCount = 10;

    private readonly List<CScrollConfig> scrolls = [];
    private readonly Dictionary<EScrollRarity, CScrollConfig> scrollsDictionary = [];

    public CScrollsConfig()
    {
        // Rarities go from common to rare because CHeroGenerator checks them from the last to the
        // first. A threshold of 1 gives int.MaxValue as the check count, so only the rarer rows,
        // with 0.95, ever become certain.
        AddScroll(EScrollRarity.Common, Price(ECurrencyId.ScrollCommon))
            .SetDailyRewardedVideoPlacement(ERewardedVideoPlacement.SummonHeroesCommonScroll, 10)
            .AddHeroRarityProbability(Common, 90, 1)
            .AddHeroRarityProbability(Uncommon, 9, 0.95f)
            .AddHeroRarityProbability(Rare, 1, 0.95f);
        AddScroll(EScrollRarity.Uncommon, Price(ECurrencyId.ScrollUncommon))
            .SetDailyRewardedVideoPlacement(ERewardedVideoPlacement.SummonHeroesUncommonScroll, 1)
            .AddHeroRarityProbability(Uncommon, 90, 1)
            .AddHeroRarityProbability(Rare, 9, 0.95f)
            .AddHeroRarityProbability(Epic, 1, 0.95f);
        AddScroll(EScrollRarity.Rare, Price(ECurrencyId.ScrollRare))
            .AddHeroRarityProbability(Rare, 90, 1)
            .AddHeroRarityProbability(Epic, 9, 0.95f)
            .AddHeroRarityProbability(Legendary, 1, 0.95f);
        AddScroll(EScrollRarity.Epic, Price(ECurrencyId.ScrollEpic))
            .AddHeroRarityProbability(Epic, 90, 1)
            .AddHeroRarityProbability(Legendary, 10, 0.95f);
    }

    public CScrollConfig AddScroll(EScrollRarity rarity, CCurrencyPrice summonPrice)
    {
        var scroll = new CScrollConfig(rarity, summonPrice);
        // Throws on a rarity that is already there, before the list has changed.
        scrollsDictionary.Add(rarity, scroll);
        scrolls.Add(scroll);
        return scroll;
    }

    public CScrollConfig GetConfig(EScrollRarity rarity) => scrollsDictionary[rarity];

    public IReadOnlyList<CScrollConfig> GetAllConfigs() => scrolls;

    private static CCurrencyPrice Price(ECurrencyId scroll) => new(new SCurrency(scroll, 1));
}
