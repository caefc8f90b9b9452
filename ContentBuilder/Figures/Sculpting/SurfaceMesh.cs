using System.Buffers;
using System.Numerics;
using System.Runtime.InteropServices;

namespace ContentBuilder;

/// <summary>Bare triangles: three indices into the positions each, and the zone that each belongs to.</summary>
internal sealed class SurfaceMesh
{
    /// <summary>How many cells the surface of a loose part covers at least.</summary>
    private const int LeastCells = 16;

    public List<Vector3> Positions { get; } = [];

    public List<int> Corners { get; } = [];

    /// <summary>One number a triangle; borders between zones keep their shape when the mesh is simplified.</summary>
    public List<int> Zones { get; } = [];

    public void Add(int a, int b, int c, int zone)
    {
        Corners.Add(a);
        Corners.Add(b);
        Corners.Add(c);
        Zones.Add(zone);
    }

    /// <summary>The normal of a triangle, as long as twice its area.</summary>
    public Vector3 Across(int triangle)
    {
        var (a, b, c) = (Positions[Corners[triangle * 3]], Positions[Corners[triangle * 3 + 1]], Positions[Corners[triangle * 3 + 2]]);
        return Vector3.Cross(b - a, c - a);
    }

    public void Clear()
    {
        Positions.Clear();
        Corners.Clear();
        Zones.Clear();
    }

    /// <summary>
    /// Removes specks: tips of hair that are thinner than the grid come off as loose crumbs, and a cut may
    /// leave a splinter behind.
    /// </summary>
    public void RemoveCrumbs(float cell)
    {
        var group = ArrayPool<int>.Shared.Rent(Positions.Count);
        var areas = ArrayPool<float>.Shared.Rent(Positions.Count);
        for (var i = 0; i < Positions.Count; i++)
            (group[i], areas[i]) = (i, 0);
        for (var i = 0; i < Corners.Count; i += 3)
        {
            group[Root(Corners[i + 1])] = Root(Corners[i]);
            group[Root(Corners[i + 2])] = Root(Corners[i]);
        }

        var largest = 0f;
        for (var i = 0; i < Corners.Count; i += 3)
            largest = Math.Max(largest, areas[Root(Corners[i])] += Across(i / 3).Length() / 2);

        var least = Math.Max(LeastCells * cell * cell, largest / 100);
        Keep(triangle => areas[Root(Corners[triangle * 3])] >= least);
        ArrayPool<int>.Shared.Return(group);
        ArrayPool<float>.Shared.Return(areas);

        int Root(int vertex)
        {
            while (group[vertex] != vertex)
                vertex = group[vertex] = group[group[vertex]];
            return vertex;
        }
    }

    /// <summary>Leaves only these triangles and the vertices that they need.</summary>
    public void Keep(Func<int, bool> isKept)
    {
        var triangles = 0;
        for (var i = 0; i < Zones.Count; i++)
        {
            if (!isKept(i))
                continue;
            for (var corner = 0; corner < 3; corner++)
                Corners[triangles * 3 + corner] = Corners[i * 3 + corner];
            Zones[triangles++] = Zones[i];
        }
        CollectionsMarshal.SetCount(Corners, triangles * 3);
        CollectionsMarshal.SetCount(Zones, triangles);

        var numbers = ArrayPool<int>.Shared.Rent(Positions.Count);
        Array.Fill(numbers, -1, 0, Positions.Count);
        foreach (var vertex in Corners)
            numbers[vertex] = 0;

        var vertices = 0;
        for (var i = 0; i < Positions.Count; i++)
        {
            if (numbers[i] < 0)
                continue;
            Positions[vertices] = Positions[i];
            numbers[i] = vertices++;
        }
        CollectionsMarshal.SetCount(Positions, vertices);
        for (var i = 0; i < Corners.Count; i++)
            Corners[i] = numbers[Corners[i]];
        ArrayPool<int>.Shared.Return(numbers);
    }
}
