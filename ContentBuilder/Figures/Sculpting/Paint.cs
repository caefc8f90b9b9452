/*
 * Joins its shapes by the smallest of their distances, starting from the largest float, so without
 * shapes it has no inside at all.
 */
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>Gives the surface inside its shapes another finish.</summary>
internal sealed record Paint(Finish Finish, IReadOnlyList<Shape> Shapes) : ISolid
{
    public Vector256<float> Distance(in PointPack points)
    {
        var nearest = Vector256.Create(float.MaxValue);
        foreach (var shape in Shapes)
            nearest = Vector256.Min(nearest, shape.Distance(points));
        return nearest;
    }
}
