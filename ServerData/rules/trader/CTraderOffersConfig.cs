using VornEngine;
using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>
/// What the trader may offer, and the draw that picks from it. Client and server draw the same offers from the same seed,
/// so the order of the rows and every weight are part of the rules.
/// </summary>
public sealed class CTraderOffersConfig
{
    public const int CountMysteryOffersPerRefresh = 1;
    public const int OffersRegenerationTimePeriodSeconds = 3600;
    public const int CountRewardedCurrencyVideosPerDay = 12;

    private readonly List<CTraderOfferConfig> offers = [];
    private readonly List<CTraderOfferConfig> firstTimeProfitableMysteryOffers = [];
    private readonly Dictionary<ETraderSpecialOffersId, List<CTraderOfferConfig>> specialOffers = [];
    private readonly List<CTraderOffersCount> offersCount = [];
    private int maxOffersCount;

    public CTraderOffersConfig()
    {
        AddCountOffersPerPlayerLevel(1, 10);

        var potion = Currency(HeroXpPotion, 1);
        var scroll = Currency(ScrollCommon, 1);
        var scrollPrice = Price(11_000);
        var commonHeroPrice = Price(6_000);
        var uncommonHeroPrice = Price(35_000);

        AddMysteryProduct(Currency(ScrollUncommon, 1));
        AddMysteryProduct(potion);
        AddMysteryProduct(scroll);
        AddMysteryProduct(Currency(ScrollRare, 1));
        AddMysteryProduct(new CHeroReward(EHeroId.BonyWarrior));
        AddMysteryProduct(potion);
        AddMysteryProduct(new CHeroReward(EHeroId.FlyingSkull));
        AddMysteryProduct(Currency(Ambrosia3Rank, 1));

        var p = (Reward: (IReward)potion, Price: HeroXpPotionCost);
        var s = (Reward: (IReward)scroll, Price: scrollPrice);
        AddSpecialSet(ETraderSpecialOffersId.FirstTimeRefreshOffers,
            p, p, s, p, Hero(EHeroId.Goblin), s, p, Hero(EHeroId.Drunkard), s, p);
        AddSpecialSet(ETraderSpecialOffersId.SecondTimeRefreshOffers,
            s, p, Hero(EHeroId.Peasant), Hero(EHeroId.Leech), p, p, p, p, s, p);
        AddSpecialSet(ETraderSpecialOffersId.ThirdTimeRefreshOffers,
            Hero(EHeroId.Leech), s, p, Hero(EHeroId.Goblin), p, p, p, Hero(EHeroId.Peasant), p, s);

        AddProduct(scroll, scrollPrice, 991, 0);
        AddProduct(Currency(ScrollUncommon, 1), Price(80_000), 138, 0);
        AddProduct(Currency(ScrollRare, 1), Price(700_000), 16, 0);
        AddProduct(potion, HeroXpPotionCost, 1111, 0);
        AddProduct(Currency(Ambrosia3Rank, 1), Price(160_000), 67, 7);
        AddProduct(Currency(Ambrosia4Rank, 1), Price(800_000), 14, 7);
        AddHeroes(EHeroRarity.Common, commonHeroPrice, 1852);
        AddHeroes(EHeroRarity.Uncommon, uncommonHeroPrice, 314);
        AddProduct(Currency(Ore, 1_000), Price(10_000), 2255, 12);
        foreach (var ingot in CGameValuesConfig.ParticularIngots)
            AddProduct(Currency(ingot, 100), Price(10_000), 2255 / CGameValuesConfig.ParticularIngots.Length, 12);

        (IReward Reward, CCurrencyPrice Price) Hero(EHeroId id) => (new CHeroReward(id), commonHeroPrice);
    }

    public static CCurrencyPrice HeroXpPotionCost { get; } = Price(10_000);

    public CRewardedVideoPrice MysteryOfferPrice { get; } = new(ERewardedVideoPlacement.TraderMysteryOffer, 1);

    /// <summary>What new offers cost before their time.</summary>
    public SCurrency CurrencyRefreshCost { get; } = new(Gold, 20_000);

    /// <summary>What the trader pays for watching a video.</summary>
    public CCurrencyReward VideoRewardCurrency { get; } = Currency(Gold, 12_000);

    public CRewardedVideoPrice VideoRewardPrice { get; } = new(ERewardedVideoPlacement.TraderDailyVideoReward, 10);

    public int CountFirstTimeProfitableMysteryOffers => firstTimeProfitableMysteryOffers.Count;

    /// <summary>The most offers that any player sees.</summary>
    public int MaxOffersCount
    {
        get
        {
            if (maxOffersCount == 0)
                maxOffersCount = offersCount.Max(entry => entry.CountOffers);
            return maxOffersCount;
        }
    }

    /// <summary>
    /// The offers for a player. Their number does not depend on the level; <see cref="GetMaxCountOffersByLevel"/> tells how
    /// many of them are shown.
    /// </summary>
    /// <param name="specialOffersId">A fixed set takes the place of the draw.</param>
    public List<CTraderOfferConfig> GetRandomOffers(int playerLevel, int seed, ETraderSpecialOffersId specialOffersId)
    {
        if (specialOffersId != ETraderSpecialOffersId.None)
            return GetSpecialOffers(specialOffersId);

        CWeightedProbability.SetSeed(seed);
        return CWeightedProbability.GetRandomItems(GetAllOffers(playerLevel), count: MaxOffersCount, canRepeat: true);
    }

    public List<CTraderOfferConfig> GetSpecialOffers(ETraderSpecialOffersId id) => specialOffers[id];

    /// <summary>What the player sees, place by place.</summary>
    /// <param name="playerLevel">The one at which the goods came counts, not today's.</param>
    public CTraderOfferConfig[] GetShownOffers(int playerLevel, int seed, ETraderSpecialOffersId specialOffersId)
    {
        var shown = GetRandomOffers(playerLevel, seed, specialOffersId).Take(GetMaxCountOffersByLevel(playerLevel)).ToArray();
        if (specialOffersId != ETraderSpecialOffersId.None)
            foreach (var offer in GetSpecialOffers(specialOffersId))
                shown[offer.ViewIndex] = offer;
        return shown;
    }

    /// <summary>Nobody knows what is in the first one that was drawn, and it costs a video.</summary>
    public static bool IsMystery(int index, ETraderSpecialOffersId specialOffersId) => index == 0 && specialOffersId == ETraderSpecialOffersId.None;

    /// <summary>What an offer gives.</summary>
    /// <param name="countMysteries">How many mysteries were bought before it; null if it is none. The first ones are fixed.</param>
    public IReward GetGoods(CTraderOfferConfig offer, int? countMysteries) =>
        countMysteries is { } count && count < CountFirstTimeProfitableMysteryOffers ? GetProfitableMysteryOffer(count) : offer.Reward;

    /// <summary>Everything that the trader may draw for a player.</summary>
    public List<CTraderOfferConfig> GetAllOffers(int playerLevel) => offers.FindAll(offer => offer.FromPlayerLevel <= playerLevel);

    public CTraderOfferConfig GetOffer(int index) => offers[index];

    /// <summary>-1 for an offer that is never drawn.</summary>
    public int GetOfferIndex(CTraderOfferConfig offer) => offers.IndexOf(offer);

    /// <summary>What the player's first mystery offers give, in their order.</summary>
    public IReward GetProfitableMysteryOffer(int index) => firstTimeProfitableMysteryOffers[index].Reward;

    public int GetMaxCountOffersByLevel(int playerLevel) =>
        offersCount.LastOrDefault(entry => entry.PlayerLevel <= playerLevel)?.CountOffers ?? 0;

    /// <summary>The player level from which an offer at this place is shown.</summary>
    public int GetLevelForOfferIndex(int offerIndex) =>
        (offersCount.Find(entry => entry.CountOffers > offerIndex) ?? offersCount.LastOrDefault())?.PlayerLevel ?? 0;

    public void AddCountOffersPerPlayerLevel(int playerLevel, int countOffers) =>
        offersCount.Add(new CTraderOffersCount(playerLevel, countOffers));

    public void AddMysteryProduct(IReward reward) =>
        firstTimeProfitableMysteryOffers.Add(
            new CTraderOfferConfig(reward, MysteryOfferPrice, firstTimeProfitableMysteryOffers.Count));

    public void AddProduct(IReward reward, CCurrencyPrice price, int weightedProbability, int fromPlayerLevel) =>
        offers.Add(new CTraderOfferConfig(reward, price, weightedProbability, fromPlayerLevel));

    public CSpecialTraderOffersBuilder AddSpecialEventOffers(ETraderSpecialOffersId id) => new(specialOffers, id);

    private void AddSpecialSet(ETraderSpecialOffersId id, params (IReward Reward, CCurrencyPrice Price)[] set)
    {
        var builder = AddSpecialEventOffers(id);
        foreach (var (reward, price) in set)
            builder.AddSpecialOffer(reward, price);
    }

    /// <summary>The heroes of a rarity share a weight.</summary>
    private void AddHeroes(EHeroRarity rarity, CCurrencyPrice price, int weightOfAll)
    {
        var heroes = CGameValuesConfig.Heroes.GetSummonableHeroConfigs(rarity);
        foreach (var hero in heroes)
            AddProduct(new CHeroReward(hero.Id), price, weightOfAll / heroes.Count, hero.MinPlayerLevel);
    }

    private static CCurrencyPrice Price(int gold) => new(new SCurrency(Gold, gold));
}
