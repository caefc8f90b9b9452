using System.Numerics;

namespace Engine;

/// <summary>The meshes of images that are more than one quad.</summary>
internal static class ImageMesh
{
    private const int ClockParts = 8;

    /// <summary>Nine quads, column by column from the lower left to the upper right one, also where some have no size.</summary>
    public static void AddSliced(MeshBuilder m, Sprite sprite, Rect area, Vector4 border, Color color)
    {
        Span<float> x = stackalloc float[4], y = stackalloc float[4];
        Cut(x, area.X, area.Width, border.X, border.Z);
        Cut(y, area.Y, area.Height, border.Y, border.W);
        Span<float> u = [sprite.OuterUv.X, sprite.InnerUv.X, sprite.InnerUv.Z, sprite.OuterUv.Z];
        Span<float> v = [sprite.OuterUv.Y, sprite.InnerUv.Y, sprite.InnerUv.W, sprite.OuterUv.W];
        for (var column = 0; column < 3; column++)
        {
            for (var row = 0; row < 3; row++)
            {
                var at = Rect.FromCorners(new Vector2(x[column], y[row]), new Vector2(x[column + 1], y[row + 1]));
                var uv = Rect.FromCorners(new Vector2(u[column], v[row]), new Vector2(u[column + 1], v[row + 1]));
                m.AddQuad(at, uv, color);
            }
        }
    }

    /// <summary>The part that a clock's hand has passed since twelve.</summary>
    public static void AddClock(MeshBuilder m, Rect area, Rect uv, float amount, Color color)
    {
        Color32 vertexColor = color;
        for (var part = 0; part < ClockParts && amount * ClockParts > part; part++)
        {
            float from = (float)part / ClockParts, to = Math.Min(amount, (part + 1f) / ClockParts);
            var first = m.Count;
            Add(new Vector2(0.5f));
            Add(OnEdge(from));
            Add(OnEdge(to));
            m.AddTriangle(first, first + 1, first + 2);
        }

        void Add(Vector2 at)
        {
            var position = new Vector2(area.X, area.Y) + at * area.Size;
            var texel = new Vector2(uv.X, uv.Y) + at * uv.Size;
            m.AddVertex(new UiVertex { Position = new Vector3(position, 0), Color = vertexColor, Uv0 = new Vector4(texel, 0, 0) });
        }
    }

    /// <summary>The cuts across a length; borders that do not fit shrink in proportion.</summary>
    private static void Cut(Span<float> cuts, float start, float length, float first, float last)
    {
        var shrink = first + last > length ? Math.Max(0, length) / (first + last) : 1;
        cuts[0] = start;
        cuts[1] = start + first * shrink;
        cuts[2] = start + length - last * shrink;
        cuts[3] = start + length;
    }

    /// <summary>Where the hand meets the edge of the unit square.</summary>
    private static Vector2 OnEdge(float turn)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau);
        var reach = 0.5f / Math.Max(Math.Abs(sin), Math.Abs(cos));
        return new Vector2(0.5f + sin * reach, 0.5f + cos * reach);
    }
}
