using System.Numerics;
using System.Runtime.InteropServices;

namespace ContentBuilder;

/// <summary>Cuts triangles along the line where the surface enters a solid, so that the line can be a crisp edge.</summary>
internal static class SurfaceSplitter
{
    private const int Approaches = 3;

    /// <param name="depths">The distance of each vertex to the solid.</param>
    /// <param name="zoneInside">New zone of a triangle inside the solid, from its old one.</param>
    public static SurfaceMesh Split(SurfaceMesh mesh, ISolid solid, float[] depths, Func<int, int> zoneInside)
    {
        if (!depths.Any(depth => depth < 0))
            return mesh;

        var result = new SurfaceMesh();
        result.Positions.AddRange(mesh.Positions);
        var cuts = new Dictionary<(int, int), int>();
        var edges = new List<(int From, int To)>();
        for (var triangle = 0; triangle < mesh.Zones.Count; triangle++)
        {
            int a = mesh.Corners[triangle * 3], b = mesh.Corners[triangle * 3 + 1], c = mesh.Corners[triangle * 3 + 2];

            // Turn the triangle until the corner that is alone on its side comes first.
            while (depths[b] < 0 != depths[c] < 0)
                (a, b, c) = (b, c, a);

            int outside = mesh.Zones[triangle], inside = zoneInside(outside);
            var isFirstInside = depths[a] < 0;
            if (isFirstInside == depths[b] < 0)
            {
                result.Add(a, b, c, isFirstInside ? inside : outside);
                continue;
            }

            int ab = Cut(a, b), ac = Cut(a, c);
            result.Add(a, ab, ac, isFirstInside ? inside : outside);
            result.Add(ab, b, c, isFirstInside ? outside : inside);
            result.Add(ab, c, ac, isFirstInside ? outside : inside);
        }

        result.Positions.AddRange(FindCrossings(mesh, solid, depths, edges));
        return result;

        int Cut(int from, int to)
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
