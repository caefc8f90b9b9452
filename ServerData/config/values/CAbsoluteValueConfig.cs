namespace ServerData;

/// <summary>A value of its own for each level. Levels that were not added are an error.</summary>
public sealed class CAbsoluteValueConfig(float randomCoef, float rangeCoef) : CValueConfig(randomCoef, rangeCoef)
{
    private readonly Dictionary<int, float> levelValues = [];

    public CValueConfig AddLevelValue(int level, float value)
    {
        levelValues.Add(level, value);
        return this;
    }

    public override float LevelValue(int level) => levelValues[level];
}
