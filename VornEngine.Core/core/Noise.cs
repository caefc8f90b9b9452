namespace VornEngine;

/// <summary>Smooth chance: neighbouring places have similar values.</summary>
public static class Noise
{
    /// <summary>A value from 0 to 1 that changes smoothly with the place and is 0.5 at whole coordinates.</summary>
    public static float Perlin(float x, float y)
    {
        var left = MathF.Floor(x);
        var bottom = MathF.Floor(y);
        var u = x - left;
        var v = y - bottom;
        var column = (int)left;
        var row = (int)bottom;

        var lower = float.Lerp(Slope(column, row, u, v), Slope(column + 1, row, u - 1, v), Ease(u));
        var upper = float.Lerp(Slope(column, row + 1, u, v - 1), Slope(column + 1, row + 1, u - 1, v - 1), Ease(u));
        return Math.Clamp(0.5f + float.Lerp(lower, upper, Ease(v)) * MathF.Sqrt(0.5f), 0, 1);
    }

    private static float Ease(float t) => t * t * t * (t * (t * 6 - 15) + 10);

    /// <summary>How high the plane through a corner lies at a distance from it. Each corner's plane tilts towards its own direction.</summary>
    private static float Slope(int column, int row, float x, float y)
    {
        var hash = (uint)column * 0x9E3779B1u ^ (uint)row * 0x85EBCA77u;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6Du;
        hash ^= hash >> 12;
        var (sin, cos) = MathF.SinCos(hash % 64 * (MathF.Tau / 64));
        return x * cos + y * sin;
    }
}
