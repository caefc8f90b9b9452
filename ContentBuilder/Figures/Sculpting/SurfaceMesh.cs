using System.Numerics;

namespace ContentBuilder;

/// <summary>Bare triangles: three indices into the positions each, and the zone that each belongs to.</summary>
internal sealed class SurfaceMesh
{
    private const int FewestTriangles = 40;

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

    /// <summary>
    /// Leaves out specks: tips of hair that are thinner than the grid come off as loose crumbs, and a cut may
    /// leave a splinter behind.
    /// </summary>
    public SurfaceMesh WithoutCrumbs()
    {
        int[] group = [.. Enumerable.Range(0, Positions.Count)];
        for (var i = 0; i < Corners.Count; i += 3)
        {
            group[Root(Corners[i + 1])] = Root(Corners[i]);
            group[Root(Corners[i + 2])] = Root(Corners[i]);
        }

        var sizes = new int[Positions.Count];
        for (var i = 0; i < Corners.Count; i += 3)
            sizes[Root(Corners[i])]++;

        var fewest = Math.Max(FewestTriangles, sizes.DefaultIfEmpty().Max() / 100);
        return Where(triangle => sizes[Root(Corners[triangle * 3])] >= fewest);

        int Root(int vertex)
        {
            while (group[vertex] != vertex)
                vertex = group[vertex] = group[group[vertex]];
            return vertex;
        }
    }

    /// <summary>Only these triangles and the vertices that they need.</summary>
    public SurfaceMesh Where(Func<int, bool> isKept)
    {
        var result = new SurfaceMesh();
        var renumbered = new int[Positions.Count];
        for (var i = 0; i < Zones.Count; i++)
            if (isKept(i))
                result.Add(Keep(Corners[i * 3]), Keep(Corners[i * 3 + 1]), Keep(Corners[i * 3 + 2]), Zones[i]);
        return result;

        int Keep(int vertex)
        {
            if (renumbered[vertex] == 0)
            {
                result.Positions.Add(Positions[vertex]);
                renumbered[vertex] = result.Positions.Count;
            }
            return renumbered[vertex] - 1;
        }
    }
}
