/*
 * Gives each whole grid point a random value by hashing its coordinates and blends between these
 * values or measures distances from them. Value is the base, Cloud adds up several scales of it,
 * and Cells scatters one centre in each grid square. For tiling, grid coordinates are wrapped into
 * the period before they are hashed, while positions stay unwrapped.
 */
using System.Numerics;

namespace ContentBuilder;

/// <summary>Smooth noise from 0 to 1. With a period the pattern repeats, so textures can tile.</summary>
internal static partial class Grain
{
    private const int NoPeriod = 0;
    private const uint HashOfX = 374761393, HashOfY = 668265263, HashOfBoth = 1274126177;

    public static float Value(float x, float y, int period = NoPeriod)
    {
        int x0 = Floor(x), y0 = Floor(y);
        float fx = Ease(x - x0), fy = Ease(y - y0);
        // The far corners come from the unwrapped near ones, so they go first. With period 4 and x
        // = 3.5 the corners are 3 and 4, and 4 wraps to 0.
        int x1 = Wrap(x0 + 1, period), y1 = Wrap(y0 + 1, period);
        x0 = Wrap(x0, period);
        y0 = Wrap(y0, period);
        return Mix(Mix(Hash(x0, y0), Hash(x1, y0), fx), Mix(Hash(x0, y1), Hash(x1, y1), fx), fy);
    }

    /// <summary>Several octaves of noise, each finer and weaker than the one before.</summary>
    public static float Cloud(float x, float y, int octaves, int period = NoPeriod)
    {
        float sum = 0f, weight = 0.5f, total = 0f;
        for (var i = 0; i < octaves; i++)
        {
            sum += Value(x + i * 17.3f, y - i * 9.1f, period) * weight;
            total += weight;
            weight *= 0.5f;
            x *= 2f;
            y *= 2f;
            // Doubled coordinates cross twice as many grid squares, so the period doubles too and
            // each octave still tiles. No period stays 0.
            period *= 2;
        }
        return sum / total;
    }

    /// <summary>
    /// Irregular cells such as cobbles: distance to the nearest border and a random number for the cell.
    /// </summary>
    public static (float Border, float Cell) Cells(float x, float y, float regularity = 0.3f, int period = NoPeriod)
    {
        int cx = Floor(x), cy = Floor(y);
        float nearest = 9f, second = 9f, cell = 0f;
        for (var j = -1; j <= 1; j++)
            for (var i = -1; i <= 1; i++)
            {
                int hx = Wrap(cx + i, period), hy = Wrap(cy + j, period);
                // Only the hash uses wrapped numbers. The centre keeps its true place, or
                // distances across the seam would be wrong.
                var px = cx + i + 0.5f + (Hash(hx, hy) - 0.5f) * (1f - regularity);
                var py = cy + j + 0.5f + (Hash(hx + 71, hy + 37) - 0.5f) * (1f - regularity);
                var distance = MathF.Sqrt((px - x) * (px - x) + (py - y) * (py - y));
                if (distance < nearest)
                {
                    second = nearest;
                    nearest = distance;
                    cell = Hash(hx + 13, hy + 101);
                }
                else if (distance < second)
                    second = distance;
            }
        return (second - nearest, cell);
    }

    /// <summary>
    /// Blends two flat slices at the whole z below and above, each shifted so that they differ. At
    /// z = 2.25 these are slices 2 and 3, with a weight of 0.156 for the latter.
    /// </summary>
    public static float Value(Vector3 at)
    {
        int z0 = Floor(at.Z);
        var fz = Ease(at.Z - z0);
        return Mix(Value(at.X + z0 * 31.7f, at.Y + z0 * 12.9f), Value(at.X + (z0 + 1) * 31.7f, at.Y + (z0 + 1) * 12.9f), fz);
    }

    /// <summary>0 below the first edge, 1 above the second, smooth between them.</summary>
    public static float Step(float from, float to, float value)
    {
        // The edges must differ, or a value equal to both gives 0 / 0.
        var t = Math.Clamp((value - from) / (to - from), 0f, 1f);
        return t * t * (3f - 2f * t);
    }

    public static float Mix(float a, float b, float t) => a + (b - a) * t;

    private static int Floor(float value)
    {
        // The cast cuts towards zero: -1.5 becomes -1, which is too high and is lowered to -2,
        // while -2 stays.
        var whole = (int)value;
        return value < whole ? whole - 1 : whole;
    }

    private static float Ease(float t) => t * t * (3f - 2f * t);

    private static int Wrap(int value, int period)
    {
        if (period == NoPeriod)
            return value;
        // The remainder takes the sign of the value: with period 4, -1 gives -1 and then 3.
        var rest = value % period;
        return rest < 0 ? rest + period : rest;
    }

    private static float Hash(int x, int y)
    {
        var h = (uint)x * HashOfX + (uint)y * HashOfY;
        h = (h ^ h >> 13) * HashOfBoth;
        return ((h ^ h >> 16) & 0xffffff) * (1f / 16777215f);
    }
}
