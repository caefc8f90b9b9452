/*
 * Holds eight points coordinate by coordinate, so that one vector operation works on all eight. Of
 * packs the points, the operators and products then work lane by lane, and lengths and dot
 * products come back as one float per lane. Pack adds helpers for plain vectors, where a masked
 * choice takes the place of a branch.
 */
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>Eight points at once. Sculpting measures millions of distances; eight in one go take a sixth of the time.</summary>
internal readonly record struct PointPack(Vector256<float> X, Vector256<float> Y, Vector256<float> Z)
{
    /// <summary>
    /// A Vector256 holds 256 / 32 = 8 floats, and Of relies on the two numbers being equal.
    /// </summary>
    public const int Size = 8;

    /// <summary>Takes up to eight points; the last one fills the rest.</summary>
    public static PointPack Of(ReadOnlySpan<Vector3> points)
    {
        Span<float> x = stackalloc float[Size], y = stackalloc float[Size], z = stackalloc float[Size];
        for (var i = 0; i < Size; i++)
        {
            // With three points, lanes 3 to 7 repeat the third, so callers read only as many lanes
            // as they gave points. An empty span throws, as the index becomes -1.
            var point = points[Math.Min(i, points.Length - 1)];
            (x[i], y[i], z[i]) = (point.X, point.Y, point.Z);
        }
        return new PointPack(Vector256.Create<float>(x), Vector256.Create<float>(y), Vector256.Create<float>(z));
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static PointPack Of(Vector3 point) => new(Vector256.Create(point.X), Vector256.Create(point.Y), Vector256.Create(point.Z));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static PointPack operator +(in PointPack a, Vector3 b) =>
        new(a.X + Vector256.Create(b.X), a.Y + Vector256.Create(b.Y), a.Z + Vector256.Create(b.Z));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static PointPack operator -(in PointPack a, in PointPack b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static PointPack operator *(in PointPack a, Vector3 b) =>
        new(a.X * Vector256.Create(b.X), a.Y * Vector256.Create(b.Y), a.Z * Vector256.Create(b.Z));

    /// <summary>
    /// Here each point has its own factor, whereas the Vector3 version has one for each axis.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static PointPack operator *(in PointPack a, Vector256<float> b) => new(a.X * b, a.Y * b, a.Z * b);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static PointPack operator +(in PointPack a, in PointPack b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector256<float> Dot(Vector3 b) => X * b.X + Y * b.Y + Z * b.Z;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector256<float> Dot(in PointPack b) => X * b.X + Y * b.Y + Z * b.Z;

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public Vector256<float> Length() => Vector256.Sqrt(X * X + Y * Y + Z * Z);
}

internal static class Pack
{
    /// <summary>
    /// Chooses bit by bit, so a lane of the mask must be all ones or all zeros, as comparisons
    /// give. Both values are computed beforehand, whichever is taken.
    /// </summary>
    public static Vector256<float> Select(Vector256<float> mask, Vector256<float> yes, Vector256<float> no) => Vector256.ConditionalSelect(mask, yes, no);

    public static Vector256<float> Clamp(Vector256<float> value, float low, float high) =>
        Vector256.Min(Vector256.Max(value, Vector256.Create(low)), Vector256.Create(high));

    public static Vector256<float> Length(Vector256<float> x, Vector256<float> y) => Vector256.Sqrt(x * x + y * y);
}
