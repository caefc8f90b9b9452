/*
 * Checks the random sources of the engine: a seeded generator, draws by weight, chances that grow
 * with failures, a shared generator and ranges read from text. The seeded generator is compared
 * number by number with the platform's, and other tests then rely on its repeatable sequences.
 * Fixed seeds keep the statistical tests from failing by chance; their bounds still leave room for
 * the spread of the draws.
 */
using System.Globalization;

namespace VornEngine.Core.Tests;

public class RandomTests
{
    private sealed record Item(string Name, int WeightedProbability) : CWeightedProbability.IItem;

    // The platform keeps the same old generator for seeds, so it can vouch for ours.
    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(-1)]
    [InlineData(42)]
    [InlineData(161803399)]         // the first word becomes negative
    [InlineData(int.MaxValue)]
    [InlineData(int.MinValue)]
    public void A_seed_gives_the_same_numbers_everywhere(int seed)
    {
        var ours = new CSeededRandom(seed);
        var platform = new Random(seed);
        for (var i = 0; i < 200; i++)
        {
            // Both sides must use up equally many samples in each call, or the later numbers would
            // drift apart. The first round also covers an upper bound of zero.
            Assert.Equal(platform.Next(), ours.Next());
            Assert.Equal(platform.Next(i), ours.Next(i));
            Assert.Equal(platform.Next(-5, i), ours.Next(-5, i));
            Assert.Equal(platform.Next(int.MinValue, int.MaxValue), ours.Next(int.MinValue, int.MaxValue));     // takes two samples
            Assert.Equal(platform.NextDouble(), ours.NextDouble());
        }

        var (expected, bytes) = (new byte[50], new byte[50]);
        platform.NextBytes(expected);
        ours.NextBytes(bytes);
        Assert.Equal(expected, bytes);
    }

    [Fact]
    public void Items_come_as_often_as_their_weight_says()
    {
        Item[] items = [new("never", 0), new("seldom", 1), new("often", 3), new("barred", 100)];
        CWeightedProbability.SetSeed(7);

        // The filter takes out the weight of 100 and leaves 0 + 1 + 3, so seldom is due in a
        // quarter of 4000 draws, about 1000.
        var counts = Enumerable.Range(0, 4000).Select(_ => CWeightedProbability.GetRandomItem(items, item => item.Name != "barred")).CountBy(item => item!.Name).ToDictionary();

        Assert.Equal(["often", "seldom"], counts.Keys.Order());
        Assert.InRange(counts["seldom"], 900, 1100);
    }

    [Fact]
    public void Several_items_are_drawn_without_repetition()
    {
        Item[] items = [new("A", 1), new("B", 5), new("C", 0), new("D", 2)];

        for (var seed = 0; seed < 50; seed++)
        {
            // C has no weight, so three draws without repetition must take the other three,
            // whatever the seed.
            var drawn = CWeightedProbability.GetRandomItems(items, count: 3, customRandom: new CSeededRandom(seed));
            Assert.Equal(["A", "B", "D"], drawn.Select(item => item.Name).Order());
        }
    }

    [Fact]
    public void Weights_that_make_no_sense_are_refused()
    {
        Assert.Null(CWeightedProbability.GetRandomItem<Item>([new("zero", 0)]));
        var negative = Assert.Throws<InvalidOperationException>(() => CWeightedProbability.GetRandomItem<Item>([new("Sword", -1)]));
        Assert.Equal("Vazena pravdepodobnost Sword je mensi nez nula!", negative.Message);
        // The sum of the weights would be int.MaxValue + 1; it has to throw and not wrap round to
        // a negative total.
        Assert.Throws<OverflowException>(() => CWeightedProbability.GetRandomItem<Item>([new("A", int.MaxValue), new("B", 1)]));
    }

    [Fact]
    public void Threads_draw_from_their_own_weighted_sequence()
    {
        CWeightedProbability.SetSeed(3);
        var expected = new CSeededRandom(3).Next();

        var other = new Thread(() => CWeightedProbability.SetSeed(4));
        other.Start();
        // Waits until the other seeding is done, so that it would show in the next draw if threads
        // shared the sequence.
        other.Join();

        Assert.Equal(expected, CWeightedProbability.Random.Next());
    }

    [Fact]
    public void Luck_grows_with_every_failure_and_falls_back_after_a_success()
    {
        var luck = new CUniformRandomDistribution();
        // The step for a chance of 0.25: a fresh entry stands at one step and each failure adds
        // another, 2 × 0.08446875 = 0.1689375.
        Assert.Equal(0.08446875f, luck.GetAccumulatedChance(0.25));

        luck.SimulateCheck(0.25);
        Assert.Equal(0.1689375f, luck.GetAccumulatedChance(0.25));
        Assert.Equal(1, luck.ChecksCount);

        // Must end: twelve steps make about 1.01, more than certainty.
        while (!luck.Check(0.25))
            Assert.InRange(luck.ChecksCount, 1, 12);
        Assert.Equal(0.08446875f, luck.GetAccumulatedChance(0.25));
        Assert.Equal(0, luck.ChecksCount);
    }

    [Fact]
    public void A_success_by_count_draws_like_any_other_check()
    {
        var luck = new CUniformRandomDistribution();
        var random = new CSeededRandom(5);

        var results = Enumerable.Range(0, 5).Select(_ => luck.Check(0, overrideMaxChecksCount: 5, customRandom: random)).ToArray();

        Assert.Equal([false, false, false, false, true], results);
        // The forced fifth success must draw too, so five draws bring a twin generator to the same
        // place.
        var other = new CSeededRandom(5);
        for (var i = 0; i < 5; i++)
            other.NextDouble();
        Assert.Equal(other.Next(), random.Next());
    }

    [Theory]
    [InlineData(0.05)]
    [InlineData(0.25)]
    [InlineData(0.6)]
    public void In_the_long_run_luck_keeps_the_promised_chance(double chance)
    {
        var luck = new CUniformRandomDistribution();
        var random = new CSeededRandom(11);

        var successes = Enumerable.Range(0, 100_000).Count(_ => luck.Check(chance, customRandom: random));

        // The tolerance is absolute: for 0.05 it admits 4000 to 6000 successes.
        Assert.Equal(chance, successes / 100_000.0, 0.01);
    }

    [Fact]
    public void A_saved_distribution_goes_on_where_it_stood()
    {
        var luck = new CUniformRandomDistribution();
        luck.SimulateCheck(0.145);

        var restored = new CUniformRandomDistribution(luck.CloneCurrentAccumulatedChances(), luck.ChecksCount);
        luck.SimulateCheck(0.14);       // shares its entry with 0.145

        Assert.Equal(1, restored.ChecksCount);
        // The clone is independent: it stays at two steps while the source goes on to three.
        Assert.Equal(2 * 0.02819672f, restored.GetAccumulatedChance(0.14));
        Assert.Equal(3 * 0.02819672f, luck.GetAccumulatedChance(0.145), 0.0000001f);
    }

    [Fact]
    public void Shared_chance_reaches_both_ends()
    {
        SharedRandom.Seed(1);
        var numbers = Enumerable.Range(0, 1000).Select(_ => SharedRandom.Range(2, 5)).Distinct().Order();

        Assert.Equal([2, 3, 4], numbers);
        Assert.Equal(3, new RangedInt(3, 3).Value);
        // The upper end belongs to a RangedInt, unlike the upper bound of Range above.
        Assert.True(new RangedInt(1, 3).Contains(3));
    }

    [Theory]
    [InlineData("0.5..2", 0.5f, 2f)]
    [InlineData("3", 3f, 3f)]
    [InlineData("-1..-0.5", -1f, -0.5f)]
    [InlineData("1..", null, null)]
    [InlineData("wide", null, null)]
    public void Ranges_are_read_from_texts(string text, float? min, float? max)
    {
        var isRange = RangedFloat.TryParse(text, CultureInfo.InvariantCulture, out var range);

        // A missing minimum marks text that must be refused; a single number serves as both ends.
        Assert.Equal(min != null, isRange);
        if (isRange)
            Assert.Equal((min, max), (range.minValue, range.maxValue));
    }
}
