using System.Numerics;
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>Something with an inside and an outside.</summary>
internal interface ISolid
{
    /// <summary>Signed distances to the surface; negative is inside.</summary>
    Vector256<float> Distance(in PointPack points);
}

internal static class Solids
{
    // The corners of a tetrahedron: four samples are enough for a gradient.
    private static readonly Vector3 A = new(1, -1, -1), B = new(-1, -1, 1), C = new(-1, 1, -1), D = new(1, 1, 1);

    public static void Distances(this ISolid solid, ReadOnlySpan<Vector3> points, Span<float> into)
    {
        for (var i = 0; i < points.Length; i += PointPack.Size)
        {
            var some = points.Slice(i, Math.Min(PointPack.Size, points.Length - i));
            Store(solid.Distance(PointPack.Of(some)), into.Slice(i, some.Length));
        }
    }

    /// <summary>Directions in which the distance grows fastest: the normals of the surface.</summary>
    public static void Normals(this ISolid solid, ReadOnlySpan<Vector3> points, float step, Span<Vector3> into)
    {
        for (var i = 0; i < points.Length; i += PointPack.Size)
        {
            var some = points.Slice(i, Math.Min(PointPack.Size, points.Length - i));
            var at = PointPack.Of(some);
            var (a, b, c, d) = (solid.Distance(at + A * step), solid.Distance(at + B * step), solid.Distance(at + C * step), solid.Distance(at + D * step));
            var (x, y, z) = (a - b - c + d, d - a - b + c, b - a - c + d);
            for (var lane = 0; lane < some.Length; lane++)
            {
                var gradient = new Vector3(x[lane], y[lane], z[lane]);
                var length = gradient.Length();
                into[i + lane] = length > 0 ? gradient / length : Vector3.UnitY;
            }
        }
    }

    public static void Store(Vector256<float> values, Span<float> into)
    {
        for (var i = 0; i < into.Length; i++)
            into[i] = values[i];
    }
}
