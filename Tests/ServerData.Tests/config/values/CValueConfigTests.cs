/*
 * Tests the building blocks of the config: value curves by level, coefficients on them, half-open
 * ranges and combined hash codes. A curve starts from a base value, and its entries each take
 * effect from their own level until a later entry replaces them. The curves in the static fields
 * are shared by the rows of one theory and are only read after they are built.
 */
namespace ServerData.Tests;

public class CValueConfigTests
{
    /// <summary>
    /// The increment of 10 applies to levels 1 to 4, giving 140; level 5 is the first to add 20,
    /// giving 160.
    /// </summary>
    private static readonly CValueConfig TwoIncrements = new CAdditiveValueConfig(100, 0, 0).AddLevelIncrement(1, 10).AddLevelIncrement(5, 20);
    private static readonly CValueConfig LateIncrement = new CAdditiveValueConfig(5, 0, 0).AddLevelIncrement(2, 5);
    private static readonly CValueConfig Doubling = new CMultiplicativeValueConfig(5, 0, 0).AddLevelMultiplicator(1, 2);
    /// <summary>
    /// The multiplicators replace each other and do not combine: level 3 is 4 * 10 = 40, not 4 * 2
    /// * 10.
    /// </summary>
    private static readonly CValueConfig TwoMultiplicators = new CMultiplicativeValueConfig(1, 0, 0).AddLevelMultiplicator(1, 2).AddLevelMultiplicator(3, 10);

    public static TheoryData<CValueConfig, float[]> Curves => new()
    {
        { TwoIncrements, [100, 110, 120, 130, 140, 160, 180, 200] },    // the second increment begins with its own level
        { LateIncrement, [5, 5, 10, 15] },                              // levels before the first increment stay at the base
        { Doubling, [5, 10, 20, 40] },
        { TwoMultiplicators, [1, 2, 4, 40, 400] },
        { new CAdditiveValueConfig(7, 0, 0), [7, 7, 7] },               // no entries, no growth
        { new CFormulaValueConfig(level => level * level, 0, 0), [0, 1, 4, 9] },
    };

    [Theory]
    [MemberData(nameof(Curves))]
    public void A_curve_has_these_values_from_level_0_on(CValueConfig curve, float[] expected)
    {
        // The index is the level, so each expected list has to start with level 0.
        for (var level = 0; level < expected.Length; level++)
            Assert.Equal(expected[level], curve.LevelValue(level));
    }

    [Fact]
    public void A_coefficient_scales_base_and_growth_and_leaves_the_curve_as_it_is()
    {
        var curve = new CCoefMultiplicativeValueConfig(200, 0, 0).AddLevelMultiplicator(2, 1.032f);
        var strong = new CValueCoef(1.2f, 1.2f);

        Assert.Equal(206.4f, curve.LevelValue(2));
        Assert.Equal(200 * 1.2f, curve.LevelValue(1, strong));
        // The growth coefficient acts on the part above 1 only: 0.032 * 1.2 = 0.0384. The base
        // becomes 200 * 1.2 = 240, and level 2 gives 240 * 1.0384 = 249.216.
        Assert.Equal(240 * 1.0384f, curve.LevelValue(2, strong), 0.001f);
        // Asked again after the coefficient was used, the plain value must be unchanged, because
        // one curve serves many callers.
        Assert.Equal(206.4f, curve.LevelValue(2));
    }

    [Fact]
    public void Explicit_values_know_only_their_own_levels()
    {
        var table = new CAbsoluteValueConfig(0, 0);
        table.AddLevelValue(3, 1.5f);

        // Nothing is interpolated or carried over between levels, and a level cannot be set twice.
        Assert.Equal(1.5f, table.LevelValue(3));
        Assert.Throws<KeyNotFoundException>(() => table.LevelValue(4));
        Assert.Throws<ArgumentException>(() => table.AddLevelValue(3, 2));
    }

    [Fact]
    public void A_range_is_half_open()
    {
        var range = new SMinMax(3, 7);
        // Value is drawn at random, hence the 200 tries; 7 must not come up.
        Assert.All(Enumerable.Range(0, 200), _ => Assert.InRange(range.Value, 3, 6));
        Assert.Equal((6, true, false, "3-7"), (range.ValueMax, range.Contains(3), range.Contains(7), range.ToString()));

        var single = new SMinMax(4);
        // A single number is its own minimum and maximum, yet Contains rejects it, since the upper
        // end is excluded.
        Assert.Equal((4, 4, false), (single.Value, single.ValueMax, single.Contains(4)));
    }

    [Fact]
    public void Hash_codes_are_the_same_on_client_and_server()
    {
        // The hash so far is multiplied by 33 and combined by XOR: 5 * 33 = 165, and 165 ^ 7 =
        // 162.
        Assert.Equal(162, CHashCode.Of(5).And(7));
        Assert.Equal(162, CHashCode.Of(5).AndEach([7]));
        Assert.Equal(19, CHashCode.OfEach<int>([]));
        // An empty list still changes the hash, to 165 ^ 19 = 182, whereas a null list leaves it
        // at 5.
        Assert.Equal((5 * 33) ^ 19, CHashCode.Of(5).AndEach<int>([]));
        Assert.Equal(5, CHashCode.Of(5).AndEach<int>(null));
        Assert.Equal(0, CHashCode.Of<string?>(null));
    }
}
