namespace ServerData;

/// <summary>
/// A base value that grows by a fixed amount with each level. An increment holds from its own level on until the next
/// one begins; levels below the first increment have the base value.
/// </summary>
public class CAdditiveValueConfig(float baseValue, float randomCoef, float rangeCoef) : CValueConfig(randomCoef, rangeCoef)
{
    private List<CLevelIncrement> levelIncrements = [];

    public CAdditiveValueConfig AddLevelIncrement(int level, float value)
    {
        levelIncrements.Add(new CLevelIncrement(level, value));
        return this;
    }

    /// <summary>Takes over the list itself, not a copy.</summary>
    public CAdditiveValueConfig SetLevelIncrements(List<CLevelIncrement> levelIncrements)
    {
        this.levelIncrements = levelIncrements;
        return this;
    }

    public override float LevelValue(int level) => LevelValue(level, 1, 1);

    /// <inheritdoc cref="CValueCoef"/>
    protected float LevelValue(int level, float baseValueCoef, float scaleValueCoef)
    {
        var value = baseValue * baseValueCoef;
        var start = levelIncrements.Count > 0 ? levelIncrements[0].Level : 0;
        for (var i = 0; i < levelIncrements.Count; i++)
        {
            var entry = levelIncrements[i];
            var count = CountLevels(level, start, i + 1 < levelIncrements.Count ? levelIncrements[i + 1].Level : null);
            value += entry.Increment * count * scaleValueCoef;
            if (entry.Level >= level)
                break;
            start += count;
        }
        return value;
    }

    public sealed class CLevelIncrement(int level, float increment)
    {
        public int Level { get; } = level;
        public float Increment { get; } = increment;
    }
}
