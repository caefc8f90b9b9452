/*
 * Checks that a curve built from points joins them with straight lines and holds its end values
 * outside them.
 */
namespace VornEngine.Tests;

public sealed class CurveTests
{
    [Fact]
    public void A_curve_runs_straight_from_point_to_point()
    {
        var curve = Curve((0, 0), (1, 10), (3, 30));

        // -1 and 5 lie outside and give the end values 0 and 30. 2 is half way from 1 to 3, so it
        // gives 20.
        Assert.Equal([0, 5, 20, 30], [curve.GetValue(-1), curve.GetValue(0.5f), curve.GetValue(2), curve.GetValue(5)]);
        // 0 to 1 is spread over x from 0 to 3: 0.5 is x = 1.5, a quarter of the way from 10 to 30,
        // which is 15. Values above 1 stay at the end.
        Assert.Equal([15, 30], [curve.GetValueNormalized(0.5f), curve.GetValueNormalized(2)]);
        // A curve without points gives 0 and does not throw.
        Assert.Equal(0, Curve().GetValue(3));
        Assert.Equal(7, Curve((1, 2), (1, 7)).GetValue(1));     // of two at one place the later one counts
    }

    private static CInterpolationCurve Curve(params (float X, float Y)[] points)
    {
        var builder = new CInterpolationCurveBuilder();
        foreach (var (x, y) in points)
            builder.AddPoint(new CInterpolationCurvePoint(x, y));
        return builder.Build();
    }
}
