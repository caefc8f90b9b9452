namespace VornEngine;

public interface IInterpolatedValueProvider<out T>
{
    T GetValue(float t);
    T GetValueNormalized(float t);
}

/// <summary>Straight lines through points. Before the first and after the last point the value stays.</summary>
/// <param name="points">At least one, by growing x.</param>
public sealed class CInterpolationCurve(CInterpolationCurvePoint[] points) : IInterpolatedValueProvider<float>
{
    public float GetValue(float t)
    {
        var start = GetIndexOfStartingPoint(t);
        var a = points[start];
        var b = points[Math.Min(start + 1, points.Length - 1)];
        return CMath.LerpUnclamped(a.y, b.y, NormalizeTDistanceToDistanceBetweenTwoPoints(a, b, t));
    }

    /// <param name="t">From 0 to 1, where 1 is the x of the last point.</param>
    public float GetValueNormalized(float t) => GetValue(CMath.Clamp01(t) * points[^1].x);

    private static float NormalizeTDistanceToDistanceBetweenTwoPoints(CInterpolationCurvePoint a, CInterpolationCurvePoint b, float t)
    {
        var part = (t - a.x) / (b.x - a.x);
        return float.IsNaN(part) ? 0 : CMath.Clamp01(part);
    }

    /// <summary>The search comes from the end: of two points at the same place the later one counts.</summary>
    private int GetIndexOfStartingPoint(float t)
    {
        var index = points.Length - 1;
        while (index > 0 && points[index].x > t)
            index--;
        return index;
    }
}
