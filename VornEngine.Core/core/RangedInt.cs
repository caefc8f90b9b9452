using System.Diagnostics.CodeAnalysis;

namespace VornEngine;

/// <summary>Two whole numbers between which one is drawn. Content files write <c>2..5</c>, or a single number.</summary>
public struct RangedInt(int pMinValue, int pMaxValue) : IParsable<RangedInt>
{
    public int MinValue = pMinValue;
    public int MaxValue = pMaxValue;

    /// <summary>A new number each time, without the greatest one; of equal bounds, that bound.</summary>
    public readonly int Value => SharedRandom.Range(MinValue, MaxValue);

    public readonly int GetRandomValue() => Value;

    /// <summary>Both bounds belong to the range here.</summary>
    public readonly bool Contains(int pVal) => pVal >= MinValue && pVal <= MaxValue;

    public static RangedInt Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var range) ? range : throw new FormatException($"'{s}' is no range of whole numbers");

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, out RangedInt result)
    {
        var isRange = RangeText.TryParse<int>(s, provider, out var min, out var max);
        result = new RangedInt(min, max);
        return isRange;
    }

    public static RangedInt operator +(RangedInt a, RangedInt b) => new(a.MinValue + b.MinValue, a.MaxValue + b.MaxValue);
}
