namespace VornEngine;

/// <summary>Two numbers between which one is drawn. Both bounds belong to the range.</summary>
public struct RangedFloat(float pMinValue, float pMaxValue)
{
    public float minValue = pMinValue;
    public float maxValue = pMaxValue;

    /// <summary>A new number each time.</summary>
    public readonly float Value => SharedRandom.Range(minValue, maxValue);

    public readonly bool Contains(float pVal) => pVal >= minValue && pVal <= maxValue;
}
