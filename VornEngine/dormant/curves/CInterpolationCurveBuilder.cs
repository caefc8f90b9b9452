namespace VornEngine;

/// <summary>Builds a curve point by point.</summary>
/// <example><code>
/// var speed = new CInterpolationCurveBuilder()
///     .AddPoint(new CInterpolationCurvePoint(0, 1))
///     .AddPoint(new CInterpolationCurvePoint(10, 4))
///     .Build();
/// </code></example>
public sealed class CInterpolationCurveBuilder
{
    private readonly CInterpolationCurveDirector director = new();

    public CInterpolationCurveBuilder AddPoint(CInterpolationCurvePoint point)
    {
        director.AddPoint(point);
        return this;
    }

    /// <summary>Has falling points reported in the log. The curve is built all the same.</summary>
    public CInterpolationCurveBuilder SetAllowOnlyIncrementalValues(bool state)
    {
        director.SetAllowOnlyIncrementalValues(state);
        return this;
    }

    public CInterpolationCurve Build() => director.Build();
}

/// <summary>Collects and checks the points of a curve.</summary>
public sealed class CInterpolationCurveDirector
{
    private readonly List<CInterpolationCurvePoint> points = [];
    private bool allowOnlyIncrementalValues;

    public void AddPoint(CInterpolationCurvePoint point) => points.Add(point);

    public void SetAllowOnlyIncrementalValues(bool state) => allowOnlyIncrementalValues = state;

    /// <summary>Without any points the curve is 0 everywhere.</summary>
    public CInterpolationCurve Build()
    {
        if (points.Count == 0)
            AddPoint(new CInterpolationCurvePoint(0, 0));
        if (allowOnlyIncrementalValues)
            CheckIncrementalValues();
        return new CInterpolationCurve([.. points]);
    }

    private void CheckIncrementalValues()
    {
        for (var i = 1; i < points.Count; i++)
        {
            if (points[i - 1].x > points[i].x || points[i - 1].y > points[i].y)
                CDebug.LogError("Curva může mít pouze incrementální hodnoty");
        }
    }
}
