/*
 * Checks how scrolls turn into heroes: the chance of each rarity, the guaranteed hero after a long
 * wait, and the state that is saved and restored. Several tests run a platform Random with the
 * same seed beside the generator, so they fix not just the outcome but also the number and order
 * of the draws. Per scroll and rarity the generator keeps a luck object that counts the summons
 * since the last hit. NewGenerator and Luck build generators whose waiting has already begun.
 */
using static ServerData.EHeroRarity;

namespace ServerData.Tests;

public class CHeroGeneratorTests
{
    private static readonly CScrollConfig CommonScroll = CGameValuesConfig.Scrolls.GetConfig(EScrollRarity.Common);

    [Theory]
    [InlineData(EScrollRarity.Common, Common, int.MaxValue)]
    [InlineData(EScrollRarity.Common, Uncommon, 21)]
    [InlineData(EScrollRarity.Common, Rare, 192)]
    [InlineData(EScrollRarity.Epic, Legendary, 19)]
    public void Waiting_ends_after_a_number_of_summons(EScrollRarity scroll, EHeroRarity hero, int count) =>
        Assert.Equal(count, CGameValuesConfig.Scrolls.GetConfig(scroll).GetGuaranteedRarityHero(hero));

    /// <summary>
    /// No number of summons brings a chance of 0 up to the threshold, so the count is the largest
    /// int.
    /// </summary>
    [Fact]
    public void Waiting_for_a_rarity_without_a_chance_never_ends() =>
        Assert.Equal(int.MaxValue, CScrollConfig.CHeroRarity.CalculateMaxCheckCount(dropChance: 0, threshold: 0.95f));

    [Fact]
    public void The_first_summon_asks_for_the_rarest_hero_first()
    {
        var countUncommon = 0;
        for (var seed = 0; seed < 3000; seed++)
        {
            // Replays the draws of a new generator with the same seed.
            var platform = new Random(seed);
            // A number is drawn for each rarity until one hits, so a rare hero costs one number
            // and an uncommon one two. Another order of questions would shift all later draws.
            var rarity = platform.NextDouble() < 0.0001611328f ? Rare
                : platform.NextDouble() < 0.01202478f ? Uncommon
                : Common;
            // Nobody is left without a hero: if even the third number misses, a fourth one is drawn and the common heroes win.
            if (rarity == Common && platform.NextDouble() >= 0.8885157f)
                platform.Next(0, 2);

            // The drawn number is an index into this list, so both the level filter and the order
            // of the heroes have to match the generator's.
            var heroes = CGameValuesConfig.Heroes.GetSummonableHeroConfigs(rarity).Where(hero => hero.MinPlayerLevel <= 6).ToList();
            var expected = heroes[platform.Next(0, heroes.Count)];

            // The generator is new for each seed, because a summon changes the luck of the next
            // one.
            Assert.Same(expected, NewGenerator(seed).GetRandomHero(CommonScroll, playerLevel: 6));
            countUncommon += rarity == Uncommon ? 1 : 0;
        }
        // 3000 summons at about 1.2 percent give some 36 uncommon heroes, so the branch above is
        // really exercised.
        Assert.InRange(countUncommon, 20, 60);
    }

    [Fact]
    public void A_long_wait_ends_with_a_rare_hero_and_counts_for_the_other_rarities()
    {
        // A rare hero is due at the 192nd check. Starting from 190, the first summon is number 191
        // and misses, the second is number 192 and must hit.
        var generator = NewGenerator(5, Luck(Rare, 1, chance: 0, checks: 190), Luck(Uncommon, 9, chance: 0, checks: 3));

        Assert.NotEqual(Rare, generator.GetRandomHero(CommonScroll, 1).Rarity);
        Assert.Equal(Rare, generator.GetRandomHero(CommonScroll, 1).Rarity);
        // The hit sets the rare count back to 0, while the uncommon count goes on from 3 to 5,
        // even through the summon that gave a rare hero.
        Assert.Equal((0, 5), (generator.GetCountSummoning(EScrollRarity.Common, Rare), generator.GetCountSummoning(EScrollRarity.Common, Uncommon)));
        Assert.Equal(0, generator.GetCountSummoning(EScrollRarity.Epic, Legendary));
    }

    [Fact]
    public void Luck_goes_on_from_what_the_server_kept()
    {
        // The 60 summons move the luck away from its starting state, so that losing it on the way
        // would show.
        var before = NewGenerator(11);
        for (var i = 0; i < 60; i++)
            before.GetRandomHero(CommonScroll, 25);

        var kept = before.HeroRarityRandomsPerScroll[EScrollRarity.Common]
            .Select(luck => new CHeroRarityRandomTransportData(EScrollRarity.Common, luck.Key, luck.Value)).ToArray();
        var restored = CHeroGenerator.Restore(kept, seed: 12);
        // Both generators continue from the same seed, which leaves the restored luck as the thing
        // that could make them differ.
        before.SetGenerationSeed(12);

        Assert.Equal(Summon(before), Summon(restored));

        static List<EHeroId> Summon(CHeroGenerator generator) =>
            [.. Enumerable.Range(0, 300).Select(_ => generator.GetRandomHero(CommonScroll, 25).Id)];
    }

    [Fact]
    public void Scrolls_give_what_their_chances_say()
    {
        var generator = NewGenerator(1);
        var counts = Enumerable.Range(0, 20_000).Select(_ => generator.GetRandomHero(CommonScroll, 25).Rarity).CountBy(rarity => rarity).ToDictionary();

        // 20,000 summons divided by 200 give percent: 1,800 uncommon heroes would be 9.
        Assert.InRange(counts[Uncommon] / 200.0, 8, 10);
        Assert.InRange(counts[Rare] / 200.0, 0.8, 1.2);
        Assert.Equal((Epic, Legendary), (Chances(EScrollRarity.Epic).GetMaxProbabilityHeroRarity(), Chances(EScrollRarity.Epic).GetMinProbabilityHeroRarity()));

        static CScrollConfig Chances(EScrollRarity rarity) => CGameValuesConfig.Scrolls.GetConfig(rarity);
    }

    [Fact]
    public void A_random_ingot_is_drawn_from_its_seed()
    {
        var ingots = new CRandomIngotGenerator();
        ingots.SetSeed(77);
        var platform = new Random(77);

        // The upper bound is exclusive, so the index runs from 0 to 8, with one draw per ingot.
        for (var i = 0; i < 20; i++)
            Assert.Equal(CGameValuesConfig.ParticularIngots[platform.Next(0, 9)], ingots.GetRandomIngot());
    }

    [Fact]
    public void The_grand_ritual_begins_with_fixed_heroes()
    {
        var ritual = CGameValuesConfig.GrandRitualConfig;

        // Index 10 is the last fixed hero of the common scroll. Past the end, and for a scroll
        // without fixed heroes, the answer is false.
        Assert.True(ritual.TryGetFirstTimeRarityHero(EScrollRarity.Common, 10, out var last));
        Assert.Equal(EHeroId.BonyWarrior, last);
        Assert.False(ritual.TryGetFirstTimeRarityHero(EScrollRarity.Common, 11, out var none));
        Assert.Equal(EHeroId.None, none);
        Assert.False(ritual.TryGetFirstTimeRarityHero(EScrollRarity.Rare, 0, out _));
        Assert.Equal((11, 4, 0), (ritual.CountOffers, ritual.GetCountFirstTimeHeroesInRarity(EScrollRarity.Uncommon), ritual.GetCountFirstTimeHeroesInRarity(EScrollRarity.Epic)));
    }

    /// <summary>
    /// Without any luck given the common scroll starts with an empty table. A rarity given twice
    /// makes ToDictionary throw.
    /// </summary>
    private static CHeroGenerator NewGenerator(int seed, params (EHeroRarity Rarity, CQrUniformRandomDistribution Luck)[] lucks)
    {
        var generator = new CHeroGenerator(new() { [EScrollRarity.Common] = lucks.ToDictionary(luck => luck.Rarity, luck => luck.Luck) });
        generator.SetGenerationSeed(seed);
        return generator;
    }

    /// <summary>
    /// The checks are the summons already waited, so a test can begin just before the guaranteed
    /// one.
    /// </summary>
    private static (EHeroRarity, CQrUniformRandomDistribution) Luck(EHeroRarity rarity, int percent, float chance, int checks) =>
        (rarity, new CQrUniformRandomDistribution(new Dictionary<int, float> { [percent] = chance }, checks));
}
