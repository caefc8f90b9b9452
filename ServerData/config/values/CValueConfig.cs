namespace ServerData;

/// <summary>
/// A number of the rules that depends on a level. Client and server must come to the same value in every bit, so all
/// kinds calculate in single precision, one operation after the other in the order in which it is written.
/// </summary>
public abstract class CValueConfig(float randomCoef, float rangeCoef)
{
    public float RandomCoef { get; } = randomCoef;
    public float RangeCoef { get; } = rangeCoef;

    public abstract float LevelValue(int level);

    /// <summary>
    /// How many levels up to <paramref name="level"/> take the amount of a curve's entry: from <paramref name="start"/>
    /// on to the start of the next entry, or without end if there is none.
    /// </summary>
    protected static int CountLevels(int level, int start, int? nextStart)
    {
        var count = level - start + 1;
        if (nextStart is { } next)
            count = Math.Min(count, next - start);
        return Math.Max(count, 0);
    }
}
