using System.Diagnostics.CodeAnalysis;

namespace VornEngine;

/// <summary>Two numbers between which one is drawn; both bounds belong to the range. Content files write <c>0.8..1.2</c>, or a single number.</summary>
public struct RangedFloat(float pMinValue, float pMaxValue) : IParsable<RangedFloat>
{
    public float minValue = pMinValue;
    public float maxValue = pMaxValue;

    /// <summary>A new number each time.</summary>
    public readonly float Value => SharedRandom.Range(minValue, maxValue);

    public readonly bool Contains(float pVal) => pVal >= minValue && pVal <= maxValue;

    public static RangedFloat Parse(string s, IFormatProvider? provider) =>
        TryParse(s, provider, out var range) ? range : throw new FormatException($"'{s}' is no range of numbers");

    public static bool TryParse([NotNullWhen(true)] string? s, IFormatProvider? provider, out RangedFloat result)
    {
        var isRange = RangeText.TryParse<float>(s, provider, out var min, out var max);
        result = new RangedFloat(min, max);
        return isRange;
    }
}
