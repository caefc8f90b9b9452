using System.Numerics;

namespace Engine;

/// <summary>An area in pixels outside of which nothing is seen.</summary>
/// <param name="Fade">Over so many pixels things fade out at the left, lower, right and upper edge.</param>
internal readonly record struct CanvasClip(Rect Area, Vector4 Fade = default)
{
    /// <summary>An edge that is this steep does not fade at all.</summary>
    private const float Sharp = 1e4f;

    private static readonly int Edges = Shader.Id("fadeEdges"), Slopes = Shader.Id("fadeSlopes");

    /// <summary>Whether it neither cuts nor fades this.</summary>
    public bool Spares(Rect bounds) =>
        new Rect(Area.X + Fade.X, Area.Y + Fade.Y, Area.Width - Fade.X - Fade.Z, Area.Height - Fade.Y - Fade.W).Contains(bounds);

    /// <summary>The part of it that also lies inside of another. Each edge fades as that of the area it comes from.</summary>
    public CanvasClip Inside(in CanvasClip outer)
    {
        var area = Area.Intersect(outer.Area);
        return new CanvasClip(area, new Vector4(
            area.X == Area.X ? Fade.X : outer.Fade.X, area.Y == Area.Y ? Fade.Y : outer.Fade.Y,
            area.Right == Area.Right ? Fade.Z : outer.Fade.Z, area.Top == Area.Top ? Fade.W : outer.Fade.W));
    }

    /// <summary>Tells the shader of canvases.</summary>
    public void ApplyFade()
    {
        Shader.Globals.Set(Edges, new Vector4(Area.X, Area.Y, Area.Right, Area.Top));
        Shader.Globals.Set(Slopes, Vector4.Min(Vector4.One / Fade, new Vector4(Sharp)));
    }
}
