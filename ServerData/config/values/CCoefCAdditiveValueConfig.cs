/*
 * Lets callers scale the base and the growth of an additive curve separately.
 */
namespace ServerData;

public sealed class CCoefCAdditiveValueConfig(float baseValue, float randomCoef, float rangeCoef)
    : CAdditiveValueConfig(baseValue, randomCoef, rangeCoef), ICoefValueConfig
{
    /// <summary>
    /// Returns this type, so a chain of calls still ends in a scalable curve.
    /// </summary>
    public new CCoefCAdditiveValueConfig AddLevelIncrement(int level, float value)
    {
        base.AddLevelIncrement(level, value);
        return this;
    }

    public float LevelValue(int level, CValueCoef coef) => LevelValue(level, coef.BaseValueCoef, coef.ScaleValueCoef);
}
