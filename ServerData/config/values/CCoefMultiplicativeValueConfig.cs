/*
 * Lets callers scale the start and the growth of a multiplied curve separately.
 */
namespace ServerData;

public sealed class CCoefMultiplicativeValueConfig(float baseValue, float randomCoef, float rangeCoef)
    : CMultiplicativeValueConfig(baseValue, randomCoef, rangeCoef), ICoefValueConfig
{
    public new CCoefMultiplicativeValueConfig AddLevelMultiplicator(int level, float multiplicator)
    {
        base.AddLevelMultiplicator(level, multiplicator);
        return this;
    }

    /// <summary>
    /// ScaleValueCoef acts on the part above 1: a multiplicator of 1.032 with coefficient 2 becomes
    /// 1.064.
    /// </summary>
    public float LevelValue(int level, CValueCoef coef) => LevelValue(level, coef.BaseValueCoef, coef.ScaleValueCoef);
}
