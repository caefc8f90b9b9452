using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>A ball stretched along its three axes.</summary>
internal sealed class Ellipsoid(Placement placement, Vector3 radii) : Shape
{
    private readonly Vector3 shares = Vector3.One / radii;

    public override Bounds Bounds { get; } = placement.BoundsOf(radii);

    public override float Thickness { get; } = Math.Min(radii.X, Math.Min(radii.Y, radii.Z));

    public override Vector256<float> Distance(in PointPack points)
    {
        var scaled = placement.ToLocal(points) * shares;
        var length = scaled.Length();
        var distance = length * (length - Vector256<float>.One) / (scaled * shares).Length();

        // Along a long axis it would seem deeper than it is anywhere, and a flat one would get holes.
        var deepest = Vector256.Create(-Thickness);
        return Pack.Select(Vector256.LessThan(length, Vector256.Create(1e-4f)), deepest, Vector256.Max(distance, deepest));
    }
}
