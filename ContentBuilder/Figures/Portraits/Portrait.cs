using System.Numerics;

namespace ContentBuilder;

/// <summary>Paints the picture by which menus show a fighter: head and shoulders before a clear background.</summary>
internal static class Portrait
{
    /// <summary>Degrees by which the fighter looks past the viewer.</summary>
    public const float Turn = -24;

    /// <summary>Measures of the sprite in units, and its pixels for each of them.</summary>
    private const int Size = 128;
    private const int Density = 2;

    /// <summary>Width of the ink line in pixels. Cards are small, so it is wider than in a fight.</summary>
    private const float Outline = 2.6f;

    /// <summary>From the shoulders to the tip of the hat, but a very high hat may leave the picture.</summary>
    /// <param name="tip">How far the fighter reaches above the middle of the head.</param>
    public static Studio Frame(float headSize, float tip = float.MaxValue)
    {
        var top = Math.Clamp(tip + headSize * 0.15f, headSize * 1.35f, headSize * 2.3f);
        var bottom = -headSize * 1.45f;
        return Studio.LookAt(new Vector3(0, (top + bottom) / 2, 0), top - bottom, 1);
    }

    public static PaintedSprite Paint(string name, PosedFigure figure, float headSize, int headBone)
    {
        const int pixels = Size * Density;
        var tip = figure.Mesh.Vertices.Where(vertex => vertex.FirstBone == headBone).Select(vertex => figure.PointOf(vertex).Y).DefaultIfEmpty().Max();
        return new PaintedSprite(name, [], pixels, pixels, Density, default, 0, FigurePainter.Paint(figure, Frame(headSize, tip), pixels, pixels, Outline));
    }
}
