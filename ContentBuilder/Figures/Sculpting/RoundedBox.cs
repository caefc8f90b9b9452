/*
 * Measures the distance to a core box in local space, then takes off the rounding, which moves the
 * surface outwards and rounds its edges. A taper is undone first, by dividing x and z by the width
 * at the height of the point. The result is scaled back at the end.
 */
using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>A box with rounded edges that can narrow towards its top.</summary>
internal sealed class RoundedBox(Placement placement, Vector3 half, float rounding, float taper) : Shape
{
    private readonly Vector3 core = Vector3.Max(half - new Vector3(rounding), Vector3.Zero);

    public override Bounds Bounds { get; } = placement.BoundsOf(half * Math.Max(1, taper));

    public override float Thickness { get; } = Math.Min(half.X, Math.Min(half.Y, half.Z));

    public override Vector256<float> Distance(in PointPack points)
    {
        var (x, y, z) = placement.ToLocal(points);
        var slack = Vector256<float>.One;
        if (taper != 1)
        {
            // Height runs from 0 at the bottom to 1 at the top: a taper of 0.5 gives a width of
            // 0.75 halfway up.
            var height = Pack.Clamp(y * (0.5f / half.Y) + Vector256.Create(0.5f), 0, 1);
            var width = Vector256<float>.One + height * (taper - 1);
            x /= width;
            z /= width;
            // Dividing by a width below 1 stretches distances, so the result has to shrink by as
            // much.
            slack = Vector256.Min(slack, width);
        }

        x = Vector256.Abs(x) - Vector256.Create(core.X);
        y = Vector256.Abs(y) - Vector256.Create(core.Y);
        z = Vector256.Abs(z) - Vector256.Create(core.Z);
        var zero = Vector256<float>.Zero;
        var outside = new PointPack(Vector256.Max(x, zero), Vector256.Max(y, zero), Vector256.Max(z, zero)).Length();
        // Below zero only within the core, where the outside part is zero.
        var inside = Vector256.Min(Vector256.Max(x, Vector256.Max(y, z)), zero);
        return (outside + inside - Vector256.Create(rounding)) * slack;
    }
}
