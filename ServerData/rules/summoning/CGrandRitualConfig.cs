/*
 * Keeps two tables that the constructor fills: the offers in the order they were added, and a list
 * of fixed heroes for each scroll rarity. The builder writes straight into the dictionary that the
 * lookups read, so nothing has to be copied when a section is done. CFixedHeroes passes the number
 * of heroes already given, and that number is the index of the next one. Reordering the AddHero
 * calls therefore changes which hero a player gets next.
 */
using static ServerData.CRewardWords;
using static ServerData.EHeroId;

namespace ServerData;

/// <summary>
/// A chain of scrolls that are claimed one after the other. The first heroes that the ritual summons are fixed.
/// </summary>
public sealed class CGrandRitualConfig
{
    private readonly List<CBaseOfferConfig> offers = [];
    private readonly Dictionary<EScrollRarity, List<EHeroId>> firstTimeRewardedHeroes = [];
    private readonly CGrandRitualFirstTimeSummoningBuilder firstTimeSummoningBuilder;

    public CGrandRitualConfig()
    {
        firstTimeSummoningBuilder = new(firstTimeRewardedHeroes);

        var video = new CRewardedVideoPrice(ERewardedVideoPlacement.GrandRitual, 1);
        AddOffer(Currency(ECurrencyId.ScrollCommon, 1), new CFreePrice(EFreePriceId.GrandRitual, 1));
        // With the free scroll before them these make ten common scrolls; the uncommon one brings
        // CountOffers to 11.
        for (var i = 0; i < 9; i++)
            AddOffer(Currency(ECurrencyId.ScrollCommon, 1), video);
        AddOffer(Currency(ECurrencyId.ScrollUncommon, 1), video);

        AddFirstTimeHeroSection(EScrollRarity.Common)
            .AddHero(Unicorn).AddHero(FlyingSkull).AddHero(DemonicGirl).AddHero(HellHound).AddHero(Leech).AddHero(Nightmare)
            .AddHero(Knight).AddHero(Goblin).AddHero(Drunkard).AddHero(FireWielder).AddHero(BonyWarrior);
        AddFirstTimeHeroSection(EScrollRarity.Uncommon)
            .AddHero(Hellborn).AddHero(MagmawormTheVolcanoKing).AddHero(DireWolf).AddHero(Floater);
    }

    public int CountOffers => offers.Count;

    public void AddOffer(IReward reward, IPrice price) => offers.Add(new CBaseOfferConfig(reward, price));

    /// <summary>
    /// A second section for the same rarity throws, as the builder adds the key to the dictionary.
    /// </summary>
    public CGrandRitualFirstTimeSummoningBuilder AddFirstTimeHeroSection(EScrollRarity scrollRarity) =>
        firstTimeSummoningBuilder.AddRaritySection(scrollRarity);

    public IReadOnlyList<CBaseOfferConfig> GetOffers() => offers;

    public CBaseOfferConfig GetOffer(int index) => offers[index];

    /// <param name="countSummonedRarity">How many of the fixed heroes of this scroll the player already has.</param>
    /// <param name="hero">None when the scroll has no further fixed hero.</param>
    public bool TryGetFirstTimeRarityHero(EScrollRarity scrollRarity, int countSummonedRarity, out EHeroId hero)
    {
        // Four uncommon heroes are listed, so counts 0 to 3 give Hellborn to Floater, and 4 gives
        // None and false. A rarity without a section counts 0, which keeps the indexer below from
        // meeting a missing key.
        var isFixed = countSummonedRarity < GetCountFirstTimeHeroesInRarity(scrollRarity);
        hero = isFixed ? firstTimeRewardedHeroes[scrollRarity][countSummonedRarity] : None;
        return isFixed;
    }

    public int GetCountFirstTimeHeroesInRarity(EScrollRarity scrollRarity) =>
        firstTimeRewardedHeroes.GetValueOrDefault(scrollRarity)?.Count ?? 0;
}
