namespace ContentBuilder;

/// <summary>The finished surface of a figure.</summary>
internal sealed record FigureMesh(FigureVertex[] Vertices, int[] Corners)
{
    public int TriangleCount => Corners.Length / 3;
}
