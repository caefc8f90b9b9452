using System.Numerics;

namespace ContentBuilder;

/// <summary>Triangles of one surface while a place is being built.</summary>
internal sealed class Clay
{
    public List<SurfaceVertex> Vertices { get; } = [];
    public List<int> Indices { get; } = [];

    public int Add(SurfaceVertex vertex)
    {
        Vertices.Add(vertex);
        return Vertices.Count - 1;
    }

    /// <summary>Adds a triangle that faces the way its corners' normals point.</summary>
    public void Triangle(int a, int b, int c)
    {
        SurfaceVertex va = Vertices[a], vb = Vertices[b], vc = Vertices[c];
        var face = Vector3.Cross(vb.Position - va.Position, vc.Position - va.Position);
        var wanted = SurfaceVertex.UnpackNormal(va.Normal) + SurfaceVertex.UnpackNormal(vb.Normal) + SurfaceVertex.UnpackNormal(vc.Normal);
        Indices.Add(a);
        Indices.Add(Vector3.Dot(face, wanted) >= 0 ? b : c);
        Indices.Add(Vector3.Dot(face, wanted) >= 0 ? c : b);
    }

    public void Quad(int a, int b, int c, int d)
    {
        Triangle(a, b, c);
        Triangle(a, c, d);
    }

    /// <summary>
    /// Cuts it along the route, so that only what the camera sees is drawn. In each slice the triangles nearest to the
    /// camera come first: they hide those behind them before these are shaded.
    /// </summary>
    public IEnumerable<(SurfaceVertex[] Vertices, int[] Indices)> Cut(float width, Vector3 eye) =>
        from first in Enumerable.Range(0, Indices.Count / 3)
        let corner = Vertices[Indices[first * 3]].Position
        group (First: first * 3, Distance: MathF.Pow(corner.Y - eye.Y, 2) + MathF.Pow(corner.Z - eye.Z, 2)) by (int)MathF.Floor(corner.X / width) into slice
        orderby slice.Key
        select Pick([.. slice.OrderBy(triangle => triangle.Distance).SelectMany(triangle => Indices.GetRange(triangle.First, 3))]);

    private (SurfaceVertex[], int[]) Pick(int[] corners)
    {
        var places = new Dictionary<int, int>();
        var vertices = new List<SurfaceVertex>();
        for (var i = 0; i < corners.Length; i++)
        {
            if (!places.TryGetValue(corners[i], out var place))
            {
                places.Add(corners[i], place = vertices.Count);
                vertices.Add(Vertices[corners[i]]);
            }
            corners[i] = place;
        }
        return ([.. vertices], corners);
    }
}
