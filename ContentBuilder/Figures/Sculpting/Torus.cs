using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>A ring around the Y axis.</summary>
/// <param name="tallness">Height of the band as a share of its thickness.</param>
/// <param name="depth">Reach along Z as a share of that along X.</param>
internal sealed class Torus(Placement placement, float radius, float thickness, float tallness, float depth) : Shape
{
    public override Bounds Bounds { get; } =
        placement.BoundsOf(new Vector3(radius + thickness, thickness * tallness, (radius + thickness) * Math.Max(1, depth)));

    public override float Thickness { get; } = thickness * Math.Min(1, tallness);

    public override Vector256<float> Distance(in PointPack points)
    {
        var local = placement.ToLocal(points);
        var across = Pack.Length(local.X, local.Z * (1 / depth)) - Vector256.Create(radius);
        return (Pack.Length(across, local.Y * (1 / tallness)) - Vector256.Create(thickness)) * Math.Min(1, Math.Min(tallness, depth));
    }
}
