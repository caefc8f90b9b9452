using VornEngine;

namespace ServerData;

/// <summary>Something that the trader may sell.</summary>
public sealed class CTraderOfferConfig : CWeightedProbability.IItem
{
    /// <summary>An offer that the draw may pick.</summary>
    public CTraderOfferConfig(IReward reward, CCurrencyPrice price, int weightedProbability, int fromPlayerLevel)
    {
        Reward = reward;
        Price = price;
        WeightedProbability = weightedProbability;
        FromPlayerLevel = fromPlayerLevel;
        ViewIndex = -1;
    }

    /// <summary>An offer with a fixed place.</summary>
    public CTraderOfferConfig(IReward reward, IPrice price, int viewIndex)
    {
        Reward = reward;
        Price = price;
        ViewIndex = viewIndex;
    }

    public int WeightedProbability { get; }

    public IReward Reward { get; }

    public IPrice Price { get; }

    public int FromPlayerLevel { get; }

    /// <summary>The place among the trader's cards; -1 for an offer that is drawn.</summary>
    public int ViewIndex { get; }

    public string Name => Reward switch
    {
        CCurrencyReward reward => reward.Currency.ToString(),
        CHeroReward reward => reward.Hero.ToString(),
        CNoAdsReward => "NoAds",
        _ => throw new InvalidOperationException($"An offer with a {Reward.GetType().Name} has no name."),
    };
}
