using VornEngine;

namespace ServerData;

/// <summary>How close a scroll is to giving a hero of one rarity. It grows with every summon that gives none.</summary>
public sealed class CHeroRarityRandomTransportData
{
    public CHeroRarityRandomTransportData()
    {
    }

    /// <param name="randomDistribution">Must have been asked at least once, or it holds no chance yet.</param>
    public CHeroRarityRandomTransportData(
        EScrollRarity scrollRarity, EHeroRarity heroRarity, CUniformRandomDistribution randomDistribution)
    {
        ScrollRarity = scrollRarity;
        HeroRarity = heroRarity;
        Chance = randomDistribution.CloneCurrentAccumulatedChances()[Weight];
        ChecksCount = randomDistribution.ChecksCount;
    }

    public EScrollRarity ScrollRarity { get; private set; }
    public EHeroRarity HeroRarity { get; private set; }
    public float Chance { get; private set; }
    public int ChecksCount { get; private set; }

    private int Weight =>
        CGameValuesConfig.Scrolls.GetConfig(ScrollRarity).HeroRarities.First(entry => entry.HeroRarity == HeroRarity).WeightedProbability;

    public CQrUniformRandomDistribution ToDistribution() => new(new Dictionary<int, float> { [Weight] = Chance }, ChecksCount);
}
