/*
 * Checks which offers the trader shows and how many. Random offers are compared with a draw by
 * weight that the test carries out itself with the same seed. A special set is fixed instead and
 * must not touch the random generator that other code shares. The last test adds a level step to a
 * configuration of its own and reads it back in both directions, from level to count and from
 * offer to level.
 */
using VornEngine;
using static ServerData.ETraderSpecialOffersId;

namespace ServerData.Tests;

public class CTraderOffersConfigTests
{
    private static readonly CTraderOffersConfig Trader = CGameValuesConfig.TraderOffersConfig;

    [Theory]
    [InlineData(0, 4, 2256)]
    [InlineData(1, 14, 3468)]
    [InlineData(18, 35, 9002)]
    [InlineData(60, 35, 9002)]
    public void The_trader_draws_by_weight_and_may_offer_a_thing_twice(int playerLevel, int countCandidates, int sum)
    {
        var candidates = Trader.GetAllOffers(playerLevel);
        Assert.Equal((countCandidates, sum), (candidates.Count, candidates.Sum(offer => offer.WeightedProbability)));

        for (var seed = 0; seed < 50; seed++)
        {
            var platform = new Random(seed);
            // Each of the ten draws uses the full sum, so nothing drawn is taken out and an offer
            // can appear twice.
            var expected = Enumerable.Range(0, 10).Select(_ => PickAt(platform.Next(0, sum))).ToList();

            Assert.Equal(expected, Trader.GetRandomOffers(playerLevel, seed, None));
        }

        CTraderOfferConfig PickAt(int drawn)
        {
            // Walks along the weights until the number falls into one. With weights 10 and 20, a
            // drawn 15 leaves 5 after the first and picks the second, and a drawn 10 also picks
            // the second. A number below the sum cannot run past the end.
            var i = 0;
            while (drawn >= candidates[i].WeightedProbability)
                drawn -= candidates[i++].WeightedProbability;
            return candidates[i];
        }
    }

    [Fact]
    public void A_fixed_set_leaves_the_shared_generator_alone()
    {
        CWeightedProbability.SetSeed(8);
        var set = Trader.GetRandomOffers(5, 1, SecondTimeRefreshOffers);

        // The first number after seed 8 is still to come, so the fixed set has drawn none.
        Assert.Equal(new Random(8).Next(), CWeightedProbability.Random.Next());
        Assert.Equal(
            ["ScrollCommon 1", "HeroXpPotion 1", "Peasant", "Leech", "HeroXpPotion 1", "HeroXpPotion 1", "HeroXpPotion 1", "HeroXpPotion 1", "ScrollCommon 1", "HeroXpPotion 1"],
            set.Select(offer => offer.Name));
        Assert.Equal(Enumerable.Range(0, 10), set.Select(offer => offer.ViewIndex));
        Assert.Equal(-1, Trader.GetOfferIndex(set[0]));
    }

    [Fact]
    public void The_level_decides_how_many_offers_are_shown()
    {
        var trader = new CTraderOffersConfig();
        trader.AddCountOffersPerPlayerLevel(20, 12);

        // Level 0 gets no offers. The built-in 10 hold from level 1 up to 19, and the added step
        // starts exactly at 20.
        Assert.Equal([0, 10, 10, 12], [.. new[] { 0, 1, 19, 20 }.Select(trader.GetMaxCountOffersByLevel)]);
        // Offers are counted from 0: index 9 is the tenth and open from level 1, index 10 needs
        // level 20. Index 12, past the last offer, also answers 20.
        Assert.Equal([1, 1, 20, 20], [.. new[] { 0, 9, 10, 12 }.Select(trader.GetLevelForOfferIndex)]);
        Assert.Equal((12, 8), (trader.MaxOffersCount, trader.CountFirstTimeProfitableMysteryOffers));
    }
}
