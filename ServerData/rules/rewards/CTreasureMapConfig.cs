/*
 * Lists the eleven steps of the map in the order in which the constructor adds them. A step is
 * known only by its index, so inserting or moving one changes what an index already held elsewhere
 * points to.
 */
using static ServerData.CRewardWords;
using static ServerData.ECurrencyId;

namespace ServerData;

/// <summary>The steps of the treasure map. The first one is free; a rewarded video pays for each of the others.</summary>
public sealed class CTreasureMapConfig
{
    private readonly List<CBaseOfferConfig> rewards = [];

    public CTreasureMapConfig()
    {
        // Passed to the ten steps after the first, so a change here reprices them all.
        var video = new CRewardedVideoPrice(ERewardedVideoPlacement.TreasureMap, 1);
        AddReward(Currency(Gold, 5_000), new CFreePrice(EFreePriceId.TreasureMap, 1));
        AddReward(Currency(HeroXpPotion, 1), video);
        AddReward(Currency(Ore, 1_100), video);
        AddReward(Currency(IngotRandom, 120), video);
        AddReward(Currency(Hc, 3), video);
        AddReward(Currency(IngotRandom, 130), video);
        AddReward(Currency(Ore, 1_400), video);
        AddReward(Currency(Gold, 15_000), video);
        AddReward(Currency(HeroXpPotion, 2), video);
        AddReward(Currency(HeroXpPotion, 2), video);
        AddReward(Currency(Hc, 7), video);
    }

    /// <summary>
    /// Given to COfferChain.Take as the count, 11 makes index 10 the last: taking 9 leads to 10,
    /// and taking 10 stays there and finishes.
    /// </summary>
    public int CountOffers => rewards.Count;

    public void AddReward(IReward reward, IPrice price) => rewards.Add(new CBaseOfferConfig(reward, price));

    public CBaseOfferConfig GetReward(int index) => rewards[index];

    public IReadOnlyList<CBaseOfferConfig> GetRewards() => rewards;
}
