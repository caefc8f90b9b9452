using System.Numerics;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>How a shape belongs to its piece.</summary>
/// <param name="Bone">Index of the bone that moves it.</param>
/// <param name="Blend">Radius over which it melts into the shapes before it.</param>
/// <param name="Side">1 on a left limb, -1 on a right one: legs do not melt into each other.</param>
/// <param name="Cuts">It removes matter instead of adding it.</param>
internal readonly record struct Bond(int Bone, float Blend, int Side, bool Cuts);

/// <summary>A rounded solid, given by the signed distance to its surface (negative inside).</summary>
internal abstract class Shape
{
    public required Bond Bond { get; init; }

    public abstract Bounds Bounds { get; }

    /// <summary>Smallest half thickness: tells how fine the grid must be.</summary>
    public abstract float Thickness { get; }

    public abstract Vector256<float> Distance(in PointPack points);

    public float Distance(Vector3 point) => Distance(PointPack.Of(point))[0];
}
