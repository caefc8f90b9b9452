using VornEngine;

namespace ServerData;

/// <summary>
/// A base value that is multiplied with each level. A multiplicator holds from its own level on until the next one
/// begins; levels below the first multiplicator have the base value.
/// </summary>
public class CMultiplicativeValueConfig(float baseValue, float randomCoef, float rangeCoef) : CValueConfig(randomCoef, rangeCoef)
{
    private List<CLevelMultiplicator> levelMultiplicators = [];

    public CMultiplicativeValueConfig AddLevelMultiplicator(int level, float multiplicator)
    {
        levelMultiplicators.Add(new CLevelMultiplicator(level, multiplicator));
        return this;
    }

    /// <summary>Takes over the list itself, not a copy.</summary>
    public CMultiplicativeValueConfig SetLevelMultiplicators(List<CLevelMultiplicator> levelMultiplicators)
    {
        this.levelMultiplicators = levelMultiplicators;
        return this;
    }

    public override float LevelValue(int level) => LevelValue(level, 1, 1);

    /// <inheritdoc cref="CValueCoef"/>
    protected float LevelValue(int level, float baseValueCoef, float scaleValueCoef)
    {
        var value = baseValue * baseValueCoef;
        var start = levelMultiplicators.Count > 0 ? levelMultiplicators[0].Level : 0;
        for (var i = 0; i < levelMultiplicators.Count; i++)
        {
            var entry = levelMultiplicators[i];
            var count = CountLevels(level, start, i + 1 < levelMultiplicators.Count ? levelMultiplicators[i + 1].Level : null);
            var factor = ((entry.Multiplicator - 1) * scaleValueCoef) + 1;
            value *= CMath.Pow(factor, count);
            if (entry.Level >= level)
                break;
            start += count;
        }
        return value;
    }

    public sealed class CLevelMultiplicator(int level, float multiplicator)
    {
        public int Level { get; } = level;
        public float Multiplicator { get; } = multiplicator;
    }
}
