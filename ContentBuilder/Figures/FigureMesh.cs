using System.Numerics;

namespace ContentBuilder;

/// <summary>The finished surface of a figure.</summary>
internal sealed record FigureMesh(FigureVertex[] Vertices, int[] Corners)
{
    public int TriangleCount => Corners.Length / 3;

    /// <summary>Only the shape, for shadows: a point needs one vertex there, not one for each colour and side of an edge that meet in it.</summary>
    public FigureMesh WithoutPaint()
    {
        var numbers = new Dictionary<(Vector3, byte, byte, byte), int>();
        var vertices = new List<FigureVertex>();
        var corners = Array.ConvertAll(Corners, corner =>
        {
            var vertex = Vertices[corner];
            var shape = (vertex.Position, vertex.FirstBone, vertex.SecondBone, vertex.Surface.A);
            if (numbers.TryAdd(shape, vertices.Count))
                vertices.Add(vertex);
            return numbers[shape];
        });
        return new FigureMesh([.. vertices], corners);
    }
}
