/*
 * Lays out the hero pass when constructed: 1 opening tier, 40 that a nested category hands out,
 * and 1 closing tier, 42 in all. SPassTrack reads the points per tier, the price and the repeating
 * reward from here while it moves a player along; at 100 points a tier, the whole track takes
 * 4,200 points.
 */
using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>The reward track of the hero pass.</summary>
public sealed class CHeroPassRewardsConfig : CPassRewardsConfig
{
    public CHeroPassRewardsConfig()
    {
        // Worth 15 tiers at 100 points each.
        AddExtraPremiumReward(Currency(HeroPassPoint, 1_500));
        AddExtraPremiumReward(Currency(MultiBattle, 100));
        AddExtraPremiumReward(Currency(Hc, 250));

        // Calls append, so their order is the order of the tiers.
        AddHeroPassRewards(Currency(Hc, 3), Currency(ScrollEpic, 1));
        AddHeroPassRewards(
            new CPassRewardsCategory()
                .AddSubcategory(new CPassRewardsCategory()
                    .AddReward(Currency(Gold, 30_000), Currency(Gold, 150_000))
                    .AddReward(Currency(Energy, 3), Currency(Energy, 15))
                    .AddReward(Currency(Hc, 3), Currency(Hc, 15)))
                .AddSubcategory(new CPassRewardsCategory()
                    .AddReward(Currency(ScrollCommon, 3), Currency(ScrollUncommon, 2))
                    .AddReward(Currency(HeroXpPotion, 3), Currency(HeroXpPotion, 15))
                    .AddReward(Currency(Ambrosia2Rank, 1), Currency(Ambrosia3Rank, 1)))
                .AddSubcategory(new CPassRewardsCategory()
                    .AddReward(Currency(Ore, 3_000), Currency(Ore, 15_000))
                    .AddReward(Currency(IngotRandom, 300), Currency(IngotRandom, 1_500))),
            count: 40);
        AddHeroPassRewards(Currency(ScrollRare, 1), Currency(Ambrosia5Rank, 1));
    }

    /// <summary>
    /// The price of an empty tier. With 40 of 100 points in it, SPassTrack asks 0.6 * 15 = 9, and
    /// never less than 1.
    /// </summary>
    public override CCurrencyPrice UnlockRewardsSlotMaxPrice => new(new SCurrency(Hc, 15));

    /// <summary>
    /// Must stay above 0, since SPassTrack divides by it and takes it off the points for each tier
    /// it opens.
    /// </summary>
    public override int CountPointsPerReward => 100;

    /// <summary>
    /// With the last tier open, 250 points make 2 of these and leave 50 towards the next.
    /// </summary>
    public override IReward InfinityReward => Currency(Hc, 3);
}
