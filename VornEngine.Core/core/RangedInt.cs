namespace VornEngine;

/// <summary>Two whole numbers between which one is drawn.</summary>
public struct RangedInt(int pMinValue, int pMaxValue)
{
    public int MinValue = pMinValue;
    public int MaxValue = pMaxValue;

    /// <summary>A new number each time, without the greatest one; of equal bounds, that bound.</summary>
    public readonly int Value => SharedRandom.Range(MinValue, MaxValue);

    public readonly int GetRandomValue() => Value;

    /// <summary>Both bounds belong to the range here.</summary>
    public readonly bool Contains(int pVal) => pVal >= MinValue && pVal <= MaxValue;

    public static RangedInt operator +(RangedInt a, RangedInt b) => new(a.MinValue + b.MinValue, a.MaxValue + b.MaxValue);
}
