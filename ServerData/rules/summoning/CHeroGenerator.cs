using VornEngine;

namespace ServerData;

/// <summary>
/// Draws the heroes of scrolls. Client and server each have one for the player, with the same seed and the same luck, and
/// never tell each other what they drew. So a summon takes its numbers in a fixed order, also where they decide nothing.
/// </summary>
public sealed class CHeroGenerator
{
    private CSeededRandom random = new();

    public CHeroGenerator() : this([])
    {
    }

    public CHeroGenerator(Dictionary<EScrollRarity, Dictionary<EHeroRarity, CQrUniformRandomDistribution>> heroRarityRandomsPerScroll) =>
        HeroRarityRandomsPerScroll = heroRarityRandomsPerScroll;

    /// <summary>The luck with each scroll. Entries appear with the first summon that needs them.</summary>
    public Dictionary<EScrollRarity, Dictionary<EHeroRarity, CQrUniformRandomDistribution>> HeroRarityRandomsPerScroll { get; }

    public int GenerationSeed { get; private set; }

    /// <summary>How far the draws since the seed have gone.</summary>
    public int Position => random.Position;

    /// <summary>Goes on with the luck that the player had so far.</summary>
    /// <param name="luck">Null or empty while no scroll has been opened.</param>
    /// <inheritdoc cref="SetGenerationSeed"/>
    public static CHeroGenerator Restore(CHeroRarityRandomTransportData[]? luck, int seed, int position = 0)
    {
        var generator = new CHeroGenerator((luck ?? []).GroupBy(entry => entry.ScrollRarity).ToDictionary(
            scroll => scroll.Key,
            scroll => scroll.ToDictionary(entry => entry.HeroRarity, entry => entry.ToDistribution())));
        generator.SetGenerationSeed(seed, position);
        return generator;
    }

    /// <param name="position">Where an earlier generator of the same seed has stopped.</param>
    public void SetGenerationSeed(int seed, int position = 0)
    {
        GenerationSeed = seed;
        random = new CSeededRandom(seed);
        random.SkipTo(position);
    }

    public void RefreshGenerationSeed() => SetGenerationSeed(new CSeededRandom().Next(int.MinValue, int.MaxValue));

    public CHeroConfig GetRandomHero(CScrollConfig scroll, int playerLevel)
    {
        var heroes = DrawRarity(scroll).HeroConfigs.Where(hero => hero.MinPlayerLevel <= playerLevel).ToList();
        return heroes[random.Next(0, heroes.Count)];
    }

    /// <summary>How many summons the player has waited for the rarity.</summary>
    public int GetCountSummoning(EScrollRarity scrollRarity, EHeroRarity heroRarity) =>
        HeroRarityRandomsPerScroll.GetValueOrDefault(scrollRarity)?.GetValueOrDefault(heroRarity)?.ChecksCount ?? 0;

    private CScrollConfig.CHeroRarity DrawRarity(CScrollConfig scroll)
    {
        var entries = scroll.HeroRarities;
        var sum = (double)entries.Sum(entry => entry.WeightedProbability);
        CScrollConfig.CHeroRarity? chosen = null;

        // The rarest comes first. Once it has been met, the wait for all more common ones goes on as after a failure.
        foreach (var entry in entries.Reverse())
        {
            var luck = LuckOf(scroll, entry);
            if (chosen != null)
                luck.SimulateCheck(entry.WeightedProbability / sum);
            else if (luck.Check(entry.WeightedProbability / sum, entry.MaxCheckCount, true, random))
                chosen = entry;
        }
        if (chosen != null)
            return chosen;

        chosen = CWeightedProbability.GetRandomItem(
            entries, entries[0], entry => entry.Name,
            entry => CMath.RoundToInt(LuckOf(scroll, entry).GetAccumulatedChance(entry.WeightedProbability / sum)), null, random);
        LuckOf(scroll, chosen).ResetChecksCount();
        return chosen;
    }

    private CQrUniformRandomDistribution LuckOf(CScrollConfig scroll, CScrollConfig.CHeroRarity entry)
    {
        if (!HeroRarityRandomsPerScroll.TryGetValue(scroll.Rarity, out var lucks))
            HeroRarityRandomsPerScroll.Add(scroll.Rarity, lucks = []);
        if (!lucks.TryGetValue(entry.HeroRarity, out var luck))
            lucks.Add(entry.HeroRarity, luck = new CQrUniformRandomDistribution());
        return luck;
    }
}
