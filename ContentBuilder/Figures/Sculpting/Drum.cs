using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>A cylinder or truncated cone with flat ends and a rounded rim; its axis is Y, its middle the origin.</summary>
/// <param name="depth">Reach along Z as a share of that along X.</param>
internal sealed class Drum(Placement placement, float halfHeight, float bottom, float top, float rounding, float depth) : Shape
{
    private readonly float height = Math.Max(halfHeight - rounding, 1e-4f);
    private readonly float low = Math.Max(bottom - rounding, 0);
    private readonly float high = Math.Max(top - rounding, 0);

    public override Bounds Bounds { get; } =
        placement.BoundsOf(new Vector3(Math.Max(bottom, top), halfHeight, Math.Max(bottom, top) * Math.Max(1, depth)));

    public override float Thickness { get; } = Math.Min(halfHeight, Math.Max(bottom, top));

    public override Vector256<float> Distance(in PointPack points)
    {
        var local = placement.ToLocal(points);
        var across = Pack.Length(local.X, local.Z * (1 / depth));
        var up = local.Y;

        // The outline seen from the side: two flat ends and a slanted side between them.
        var isLow = Vector256.LessThan(up, Vector256<float>.Zero);
        var endWidth = Pack.Select(isLow, Vector256.Create(low), Vector256.Create(high));
        var toEnd = Pack.Length(across - Vector256.Min(Vector256.Max(across, Vector256<float>.Zero), endWidth), Vector256.Abs(up) - Vector256.Create(height));

        var side = new Vector2(high - low, 2 * height);
        var along = Pack.Clamp(((across - Vector256.Create(low)) * side.X + (up + Vector256.Create(height)) * side.Y) * (1 / side.LengthSquared()), 0, 1);
        var toSide = Pack.Length(across - Vector256.Create(low) - along * side.X, up + Vector256.Create(height) - along * side.Y);

        var widthHere = Vector256.Create(low) + (up * (0.5f / height) + Vector256.Create(0.5f)) * (high - low);
        var isInside = Vector256.LessThan(Vector256.Abs(up), Vector256.Create(height)) & Vector256.LessThan(across, widthHere);
        var nearest = Vector256.Min(toEnd, toSide);
        return (Pack.Select(isInside, -nearest, nearest) - Vector256.Create(rounding)) * Math.Min(1, depth);
    }
}
