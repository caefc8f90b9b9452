using System.Numerics;
using System.Runtime.InteropServices;

namespace ContentBuilder;

/// <summary>Cuts triangles along the line where the surface enters a solid, so that the line can be a crisp edge.</summary>
internal sealed class SurfaceSplitter
{
    private const int Approaches = 3;

    private readonly SurfaceMesh mesh;
    private readonly float[] depths;

    /// <summary>The edges that are cut, in the order of their new vertices.</summary>
    private readonly List<(int From, int To)> edges = [];
    private readonly Dictionary<(int, int), int> cuts = [];

    private SurfaceSplitter(SurfaceMesh mesh, float[] depths)
    {
        this.mesh = mesh;
        this.depths = depths;
    }

    /// <param name="depths">The distance of each vertex to the solid.</param>
    /// <param name="zoneInside">New zone of a triangle inside the solid, from its old one.</param>
    public static void Split(SurfaceMesh mesh, ISolid solid, float[] depths, Func<int, int> zoneInside)
    {
        var splitter = new SurfaceSplitter(mesh, depths);
        var triangles = mesh.Zones.Count;
        for (var triangle = 0; triangle < triangles; triangle++)
            splitter.Split(triangle, mesh.Zones[triangle], zoneInside(mesh.Zones[triangle]));
        mesh.Positions.AddRange(FindCrossings(mesh, solid, depths, splitter.edges));
    }

    private void Split(int triangle, int outside, int inside)
    {
        int a = mesh.Corners[triangle * 3], b = mesh.Corners[triangle * 3 + 1], c = mesh.Corners[triangle * 3 + 2];

        // Turn the triangle until the corner that is alone on its side comes first.
        while (depths[b] < 0 != depths[c] < 0)
            (a, b, c) = (b, c, a);

        var (first, others) = depths[a] < 0 ? (inside, outside) : (outside, inside);
        mesh.Zones[triangle] = first;
        if (depths[a] < 0 == depths[b] < 0)
            return;

        int ab = Cut(a, b), ac = Cut(a, c);
        (mesh.Corners[triangle * 3], mesh.Corners[triangle * 3 + 1], mesh.Corners[triangle * 3 + 2]) = (a, ab, ac);
        mesh.Add(ab, b, c, others);
        mesh.Add(ab, c, ac, others);
    }

    private int Cut(int from, int to)
    {
        var edge = from < to ? (from, to) : (to, from);
        if (!cuts.TryGetValue(edge, out var vertex))
        {
            vertex = mesh.Positions.Count + edges.Count;
            edges.Add(edge);
            cuts.Add(edge, vertex);
        }
        return vertex;
    }

    /// <summary>Closes in on the point of each edge where the surface of the solid lies.</summary>
    private static Vector3[] FindCrossings(SurfaceMesh mesh, ISolid solid, float[] depths, List<(int From, int To)> edges)
    {
        var ends = edges.ConvertAll(edge => (From: mesh.Positions[edge.From], To: mesh.Positions[edge.To], AtFrom: depths[edge.From], AtTo: depths[edge.To]));
        var middles = new Vector3[ends.Count];
        var atMiddles = new float[ends.Count];
        for (var approach = 0; approach < Approaches; approach++)
        {
            for (var i = 0; i < middles.Length; i++)
                middles[i] = Vector3.Lerp(ends[i].From, ends[i].To, Math.Clamp(ends[i].AtFrom / (ends[i].AtFrom - ends[i].AtTo), 0.05f, 0.95f));
            solid.Distances(middles, atMiddles);
            for (var i = 0; i < middles.Length; i++)
            {
                ref var end = ref CollectionsMarshal.AsSpan(ends)[i];
                end = atMiddles[i] < 0 == end.AtFrom < 0 ? end with { From = middles[i], AtFrom = atMiddles[i] } : end with { To = middles[i], AtTo = atMiddles[i] };
            }
        }
        return middles;
    }
}
