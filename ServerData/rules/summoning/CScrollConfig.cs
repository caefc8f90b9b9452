using VornEngine;

namespace ServerData;

/// <summary>A scroll: what a summon costs, and how likely it gives which rarity.</summary>
public sealed class CScrollConfig
{
    private readonly List<CHeroRarity> heroRarities = [];

    public CScrollConfig(EScrollRarity rarity, CCurrencyPrice summonPrice)
    {
        if (rarity is < EScrollRarity.Common or > EScrollRarity.Epic)
            throw new ArgumentOutOfRangeException(nameof(rarity), rarity, null);

        Rarity = rarity;
        SummonPrice = summonPrice;
    }

    public EScrollRarity Rarity { get; }

    public CCurrencyPrice SummonPrice { get; }

    public ECurrencyId GetScrollCurrencyId => ECurrencyId.ScrollCommon + (Rarity - EScrollRarity.Common);

    /// <summary>The rewarded video that pays for a summon; none for scrolls that no video pays.</summary>
    public ERewardedVideoPlacement DailyRewardedVideoPlacement { get; private set; }

    public int MaxCountDailyAdsPerDay { get; private set; }

    /// <summary>From the most common rarity to the rarest.</summary>
    public IReadOnlyList<CHeroRarity> HeroRarities => heroRarities;

    /// <inheritdoc cref="CHeroRarity(EHeroRarity, int, float)"/>
    public CScrollConfig AddHeroRarityProbability(EHeroRarity heroRarity, int weight, float threshold)
    {
        heroRarities.Add(new CHeroRarity(heroRarity, weight, threshold));
        return this;
    }

    public CScrollConfig SetDailyRewardedVideoPlacement(ERewardedVideoPlacement placement, int maxCountPerDay)
    {
        DailyRewardedVideoPlacement = placement;
        MaxCountDailyAdsPerDay = maxCountPerDay;
        return this;
    }

    public EHeroRarity GetMaxProbabilityHeroRarity() => heroRarities.MaxBy(entry => entry.WeightedProbability)!.HeroRarity;

    public EHeroRarity GetMinProbabilityHeroRarity() => heroRarities.MinBy(entry => entry.WeightedProbability)!.HeroRarity;

    /// <summary>After how many summons at the latest the scroll gives a hero of the rarity.</summary>
    public int GetGuaranteedRarityHero(EHeroRarity heroRarity) =>
        heroRarities.First(entry => entry.HeroRarity == heroRarity).MaxCheckCount;

    /// <summary>The chance of one hero rarity.</summary>
    public sealed class CHeroRarity
    {
        /// <param name="weight">In percent, since the weights of a scroll make 100 together.</param>
        /// <param name="threshold">
        /// The rarity is certain once the chance to have met it has grown to this. A threshold of 1 is never reached.
        /// </param>
        public CHeroRarity(EHeroRarity heroRarity, int weight, float threshold)
        {
            HeroRarity = heroRarity;
            WeightedProbability = weight;
            MaxCheckCount = CalculateMaxCheckCount(weight, threshold);
            HeroConfigs = CGameValuesConfig.Heroes.GetSummonableHeroConfigs(heroRarity);
        }

        public EHeroRarity HeroRarity { get; }

        public string Name => HeroRarity.ToString();

        public int WeightedProbability { get; }

        /// <summary>The check that succeeds whatever is drawn.</summary>
        public int MaxCheckCount { get; }

        public IReadOnlyList<CHeroConfig> HeroConfigs { get; }

        /// <summary>The greatest number there is for a rarity that is never certain, or has no chance at all.</summary>
        public static int CalculateMaxCheckCount(int dropChance, float threshold)
        {
            threshold = CMath.Clamp01(threshold);
            return threshold < 1 && dropChance > 0
                ? CQrUniformRandomDistribution.GetCheckCountForAccumulatedChance(threshold, dropChance)
                : int.MaxValue;
        }
    }
}
