namespace ServerData;

public sealed class CCoefCAdditiveValueConfig(float baseValue, float randomCoef, float rangeCoef)
    : CAdditiveValueConfig(baseValue, randomCoef, rangeCoef), ICoefValueConfig
{
    private CValueCoef valueCoef = new(1, 1);

    protected override float BaseValueCoef => valueCoef.BaseValueCoef;
    protected override float ScaleValueCoef => valueCoef.ScaleValueCoef;

    public new CCoefCAdditiveValueConfig AddLevelIncrement(int level, float value)
    {
        base.AddLevelIncrement(level, value);
        return this;
    }

    public float LevelValue(int level, CValueCoef valueCoef)
    {
        this.valueCoef = valueCoef;
        return LevelValue(level);
    }
}
