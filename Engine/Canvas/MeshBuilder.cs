using System.Numerics;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>The mesh of a graphic while it is built. The corners of a quad are its lower left, upper left, upper right and lower right one.</summary>
public sealed class MeshBuilder
{
    private readonly List<UiVertex> vertices = new(4);
    private readonly List<int> indices = new(6);

    /// <summary>The number of vertices.</summary>
    public int Count => vertices.Count;

    public UiVertex this[int i]
    {
        get => vertices[i];
        set => vertices[i] = value;
    }

    internal ReadOnlySpan<UiVertex> Vertices => CollectionsMarshal.AsSpan(vertices);
    internal ReadOnlySpan<int> Indices => CollectionsMarshal.AsSpan(indices);

    public void AddVertex(in UiVertex vertex) => vertices.Add(vertex);

    public void AddTriangle(int a, int b, int c)
    {
        indices.Add(a);
        indices.Add(b);
        indices.Add(c);
    }

    public void AddQuad(Rect at, Rect uv, Color c)
    {
        Color32 color = c;
        AddQuad(
            Vertex(at.X, at.Y, uv.X, uv.Y),
            Vertex(at.X, at.Top, uv.X, uv.Top),
            Vertex(at.Right, at.Top, uv.Right, uv.Top),
            Vertex(at.Right, at.Y, uv.Right, uv.Y));

        UiVertex Vertex(float x, float y, float u, float v) => new() { Position = new Vector3(x, y, 0), Color = color, Uv0 = new Vector4(u, v, 0, 0) };
    }

    public void Clear()
    {
        vertices.Clear();
        indices.Clear();
    }

    internal Rect MeasureBounds()
    {
        if (vertices.Count == 0)
            return default;

        Vector3 low = vertices[0].Position, high = low;
        foreach (ref readonly var vertex in Vertices)
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
    }

    internal void AddQuad(in UiVertex lowerLeft, in UiVertex upperLeft, in UiVertex upperRight, in UiVertex lowerRight)
    {
        var first = vertices.Count;
        vertices.Add(lowerLeft);
        vertices.Add(upperLeft);
        vertices.Add(upperRight);
        vertices.Add(lowerRight);
        AddTriangle(first, first + 1, first + 2);
        AddTriangle(first + 2, first + 3, first);
    }
}

/// <summary>A component that changes the mesh of the graphic on its object whenever that is built, in the order of the components.</summary>
public interface IMeshModifier
{
    void Modify(MeshBuilder m);
}
