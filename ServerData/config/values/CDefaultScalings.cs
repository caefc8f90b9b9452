namespace ServerData;

/// <summary>
/// The curves of the eight stats. Heroes and items have the same ones, but in objects of their own, since a curve keeps
/// the coefficient that it was last evaluated with.
/// </summary>
internal static class CDefaultScalings
{
    // Level 1 has the base value; growth begins with level 2.
    private const int FirstGrowingLevel = 2;

    public static CCoefMultiplicativeValueConfig Health() => Multiplicative(200, 1.032f);
    public static CCoefMultiplicativeValueConfig Damage() => Multiplicative(125, 1.028f);
    public static CCoefCAdditiveValueConfig Defense() => Additive(5, 5);
    public static CCoefCAdditiveValueConfig CritChance() => Additive(0.05f, 0.001f);
    public static CCoefCAdditiveValueConfig CritDamage() => Additive(0.05f, 0.005f);
    public static CCoefCAdditiveValueConfig Speed() => Additive(50, 1);
    public static CCoefCAdditiveValueConfig Accuracy() => Additive(5, 5);
    public static CCoefCAdditiveValueConfig Resistance() => Additive(5, 5);

    private static CCoefMultiplicativeValueConfig Multiplicative(float baseValue, float multiplicator) =>
        new CCoefMultiplicativeValueConfig(baseValue, 0, 0).AddLevelMultiplicator(FirstGrowingLevel, multiplicator);

    private static CCoefCAdditiveValueConfig Additive(float baseValue, float increment) =>
        new CCoefCAdditiveValueConfig(baseValue, 0, 0).AddLevelIncrement(FirstGrowingLevel, increment);
}
