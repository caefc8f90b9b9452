namespace ServerData;

/// <summary>What makes one hero or item stronger than another on the same curve.</summary>
public sealed class CValueCoef(float baseValueCoef, float scaleValueCoef)
{
    /// <summary>Scales the curve's base value.</summary>
    public float BaseValueCoef { get; } = baseValueCoef;

    /// <summary>Scales the growth with each level.</summary>
    public float ScaleValueCoef { get; } = scaleValueCoef;
}
