/*
 * Regroups the triangles of a ground mesh by square cells in x and z, so that each patch is one
 * unbroken run of indices with its own extent; the vertices stay untouched.
 */
using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A small piece of a ground mesh that can be drawn alone.</summary>
internal readonly record struct GroundPatch(int FirstIndex, int IndexCount, Vector2 Min, Vector2 Max)
{
    private const float Size = 1.6f;

    /// <summary>Sorts the triangles of a mesh into patches, the nearest rows first.</summary>
    public static PlaceMesh Cut(PlaceMesh mesh)
    {
        // The first corner alone picks the cell, so a patch may reach beyond it.
        var groups = mesh.Indices.Chunk(3).GroupBy(triangle => Cell(PlaceOf(triangle[0]))).OrderBy(group => group.Key.Z).ThenBy(group => group.Key.X);
        var indices = new List<int>(mesh.Indices.Length);
        var patches = new List<GroundPatch>();
        foreach (var group in groups)
        {
            var corners = group.SelectMany(triangle => triangle).ToArray();
            // The count before adding is where this patch starts.
            patches.Add(new GroundPatch(indices.Count, corners.Length, corners.Select(PlaceOf).Aggregate(Vector2.Min), corners.Select(PlaceOf).Aggregate(Vector2.Max)));
            indices.AddRange(corners);
        }
        return mesh with { Indices = [.. indices], Patches = [.. patches] };

        Vector2 PlaceOf(int corner)
        {
            // The position lies at offset 0 of each vertex.
            var position = MemoryMarshal.Read<Vector3>(mesh.Vertices.AsSpan(corner * Place.Layout.Stride));
            return new Vector2(position.X, position.Z);
        }

        // Floor keeps cells equal around zero: -0.5 falls into cell -1, where a plain cast would
        // give 0.
        static (int X, int Z) Cell(Vector2 place) => ((int)MathF.Floor(place.X / Size), (int)MathF.Floor(place.Y / Size));
    }
}
