/*
 * Builds one curve per stat through two helpers, each adding a single growth entry that holds from
 * level 2 on without end. The instances are shared and can still take entries, so adding one to a
 * curve changes that stat for all its readers.
 */
namespace ServerData;

/// <summary>The curves of the eight stats, which heroes and items share.</summary>
internal static class CDefaultScalings
{
    // Level 1 has the base value; growth begins with level 2.
    private const int FirstGrowingLevel = 2;

    /// <summary>
    /// Level 3 counts two growing levels: 200 * 1.032 * 1.032, about 213.
    /// </summary>
    public static CCoefMultiplicativeValueConfig Health { get; } = Multiplicative(200, 1.032f);
    public static CCoefMultiplicativeValueConfig Damage { get; } = Multiplicative(125, 1.028f);
    /// <summary>
    /// Level 3 gives 5 + 5 * 2 = 15.
    /// </summary>
    public static CCoefCAdditiveValueConfig Defense { get; } = Additive(5, 5);
    public static CCoefCAdditiveValueConfig CritChance { get; } = Additive(0.05f, 0.001f);
    public static CCoefCAdditiveValueConfig CritDamage { get; } = Additive(0.05f, 0.005f);
    public static CCoefCAdditiveValueConfig Speed { get; } = Additive(50, 1);
    public static CCoefCAdditiveValueConfig Accuracy { get; } = Additive(5, 5);
    public static CCoefCAdditiveValueConfig Resistance { get; } = Additive(5, 5);

    private static CCoefMultiplicativeValueConfig Multiplicative(float baseValue, float multiplicator) =>
        new CCoefMultiplicativeValueConfig(baseValue, 0, 0).AddLevelMultiplicator(FirstGrowingLevel, multiplicator);

    private static CCoefCAdditiveValueConfig Additive(float baseValue, float increment) =>
        new CCoefCAdditiveValueConfig(baseValue, 0, 0).AddLevelIncrement(FirstGrowingLevel, increment);
}
