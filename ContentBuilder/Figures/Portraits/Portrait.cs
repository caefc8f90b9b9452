using System.Numerics;

namespace ContentBuilder;

/// <summary>Paints the picture by which menus show a fighter: head and shoulders before a clear background.</summary>
internal static class Portrait
{
    /// <summary>Measures of the sprite in units, and its pixels for each of them.</summary>
    private const int Size = 128;
    private const int Density = 2;

    /// <summary>Width of the ink line in pixels. Cards are small, so it is wider than in a fight.</summary>
    private const float Outline = 2.6f;

    /// <summary>Degrees by which the fighter looks past the viewer.</summary>
    private const float Turn = -24;

    /// <summary>How far the picture reaches below the middle of the head, in heads.</summary>
    public const float Depth = 1.45f;

    public static PaintedSprite Paint(string name, PosedFigure figure, Vector3 head, float headSize, int headBone)
    {
        var turned = figure.At(Matrix4x4.CreateTranslation(-head) * Matrix4x4.CreateRotationY(float.DegreesToRadians(Turn)));

        // From the shoulders to the tip of the hat, but a very high hat may leave the picture.
        var tip = figure.Mesh.Vertices.Where(vertex => vertex.FirstBone == headBone).Select(vertex => turned.PointOf(vertex).Y).DefaultIfEmpty().Max();
        var top = Math.Clamp(tip + headSize * 0.15f, headSize * 1.35f, headSize * 2.3f);
        var bottom = -headSize * Depth;
        var studio = Studio.LookAt(new Vector3(0, (top + bottom) / 2, 0), top - bottom, 1);

        const int pixels = Size * Density;
        return new PaintedSprite(name, [], pixels, pixels, Density, default, 0, FigurePainter.Paint(turned, studio, pixels, pixels, Outline));
    }
}
