/*
 * Checks the numeric helpers where a plain formula or the platform would answer differently:
 * rounding, bounds, angles, vectors and noise. Most cases are exact values at an edge. The noise
 * is sampled along a slanted line instead and judged by its extremes and its steepest step.
 */
using System.Numerics;

namespace VornEngine.Core.Tests;

public class CMathTests
{
    /// <summary>
    /// Whether a value reaches the half is decided in binary: 0.15 * 100 gives 15 and goes up,
    /// while 1.15 * 100 stays just below 115 and goes down.
    /// </summary>
    [Theory]
    [InlineData(2.5, 0, 3)]
    [InlineData(0.5, 0, 1)]
    [InlineData(49.999999, 0, 50)]
    [InlineData(33.5, 0, 34)]
    [InlineData(0.145 * 100, 0, 14)]    // 14.499999999999998
    [InlineData(2.675, 2, 2.68)]        // times 1000 exactly 2675
    [InlineData(1.005, 2, 1)]           // stored a little below the half
    [InlineData(1.15, 1, 1.1)]
    [InlineData(0.15, 1, 0.2)]
    [InlineData(-2.5, 0, -2)]           // negative numbers only lose their digits
    [InlineData(-2.7, 0, -2)]
    [InlineData(-0.5, 0, 0)]
    public void Rounding_goes_half_up_as_the_server_does_it(double value, int decimals, double expected) =>
        Assert.Equal(expected, CMath.Round(value, decimals));

    /// <summary>
    /// As a float 2.675 is stored a little below the half, so it goes down, where the double above
    /// goes up.
    /// </summary>
    [Fact]
    public void Rounding_a_float_sees_the_float() => Assert.Equal(2.67f, CMath.Round(2.675f, 2));

    [Fact]
    public void Edges_of_ranges()
    {
        Assert.Equal(10, CMath.Clamp(5, 10, 0));        // the lower bound wins
        Assert.Equal(1, CMath.Sign(0));
        // The result takes the sign of the divisor, unlike the operator %, which would give -1.
        Assert.Equal(4, CMath.Mod(-1, 5));
        Assert.Equal(2.5f, CMath.Mod(-7.5f, 5));
        // A divisor this close to 0 counts as 0. The integer version below cuts -3.5 to -3.
        Assert.Equal(0, CMath.ZeroSafeDivide(1, 0.0000005f));
        Assert.Equal(-3, CMath.ZeroSafeDivide(-7, 2));
        // The range is so narrow that it counts as empty and gives 0, although 3 lies beyond it.
        Assert.Equal(0, CMath.InverseLerp(1, 1.000005f, 3));
        Assert.Equal(1, CMath.InverseLerp(0, 10, 15));
        // The shorter way from 350 to 10 is 20 degrees upwards, so half of it ends at 360, which
        // is not wrapped to 0.
        Assert.Equal(360, CMath.LerpAngle(350, 10, 0.5f));
        Assert.Equal(0, CMath.LerpAngle(10, 350, 0.5f));
        Assert.Equal(7, CMath.PingPong(13, 10));
        // A step of 4 would pass the target and stops there.
        Assert.Equal(2, CMath.MoveTowards(5, 2, 4));
        Assert.Equal(4, CMath.MoveTowards(5, 2, 1));
    }

    [Fact]
    public void Vectors()
    {
        Assert.Equal(new Vector3(0, 2, -2), CVector3.Round(new Vector3(0.5f, 1.5f, -2.5f)));    // half to even here
        // The height y is left out: on the ground the directions are (1, 0) and (0, 1).
        Assert.Equal(90, CVector3.Angle2D(new Vector3(1, 9, 0), new Vector3(0, -4, 1)), 4);
        // A vector without length gives 0 instead of NaN.
        Assert.Equal(0, CVector3.Angle3D(Vector3.Zero, Vector3.One));
        // The line goes on beyond the unit vector, so 5 is not cut to 1.
        Assert.Equal(new Vector3(5, 0, 0), CMath.NearestPoint(Vector3.Zero, Vector3.UnitX, new Vector3(5, 3, 0)));
    }

    [Fact]
    public void Noise_is_smooth_and_uses_its_range()
    {
        // The extremes start at the wrong ends, so that the first samples replace them.
        var (least, greatest, steepest, last) = (1f, 0f, 0f, Noise.Perlin(-20, 0.3f));
        for (var x = -20f; x < 200; x += 0.01f)
        {
            var value = Noise.Perlin(x, x * 0.37f + 0.3f);
            (least, greatest) = (Math.Min(least, value), Math.Max(greatest, value));
            // The first sample has no neighbour: the starting value of last was taken at another
            // y.
            steepest = Math.Max(steepest, x > -20 ? Math.Abs(value - last) : 0);
            last = value;
        }

        // The noise has to come below a quarter and above three quarters without leaving 0 to 1,
        // so a flat function would fail.
        Assert.InRange(least, 0, 0.25f);
        Assert.InRange(greatest, 0.75f, 1);
        Assert.InRange(steepest, 0, 0.04f);
    }
}
