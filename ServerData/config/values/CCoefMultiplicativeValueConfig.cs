namespace ServerData;

public sealed class CCoefMultiplicativeValueConfig(float baseValue, float randomCoef, float rangeCoef)
    : CMultiplicativeValueConfig(baseValue, randomCoef, rangeCoef), ICoefValueConfig
{
    private CValueCoef valueCoef = new(1, 1);

    protected override float BaseValueCoef => valueCoef.BaseValueCoef;
    protected override float ScaleValueCoef => valueCoef.ScaleValueCoef;

    public new CCoefMultiplicativeValueConfig AddLevelMultiplicator(int level, float multiplicator)
    {
        base.AddLevelMultiplicator(level, multiplicator);
        return this;
    }

    public float LevelValue(int level, CValueCoef valueCoef)
    {
        this.valueCoef = valueCoef;
        return LevelValue(level);
    }
}
