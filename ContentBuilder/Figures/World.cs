using System.Numerics;
using Engine;

namespace ContentBuilder;

/// <summary>
/// Recipes have the figure's left hand at positive x. In the game's world, where z is forward too, that side is negative.
/// Everything that leaves the builder goes through here, so that the sword stays in the right hand.
/// </summary>
internal static class World
{
    public static Vector3 Of(Vector3 v) => Mirror.Of(v);

    public static Quaternion Of(Quaternion q) => Mirror.Of(q);

    public static Bounds Of(Bounds bounds)
    {
        var corner = Of(bounds.Min);
        return new Bounds(corner, corner).Including(Of(bounds.Max));
    }

    /// <summary>Seen in a mirror, triangles run the other way round.</summary>
    public static FigureMesh Of(FigureMesh mesh)
    {
        var vertices = Array.ConvertAll(mesh.Vertices, vertex => vertex with
        {
            Position = Of(vertex.Position),
            Normal = vertex.Normal with { R = (byte)-(sbyte)vertex.Normal.R },
        });
        var corners = mesh.Corners.ToArray();
        for (var i = 0; i < corners.Length; i += 3)
            (corners[i + 1], corners[i + 2]) = (corners[i + 2], corners[i + 1]);
        return new FigureMesh(vertices, corners);
    }
}
