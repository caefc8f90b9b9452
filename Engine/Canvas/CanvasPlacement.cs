using System.Numerics;

namespace Engine;

/// <summary>Where a graphic's mesh lies on the screen. What is neither turned nor grown starts on whole pixels, which keeps it sharp.</summary>
internal readonly struct CanvasPlacement
{
    private const float SameScale = 1e-4f;

    private readonly Matrix4x4 matrix;
    private readonly Nudge nudge;
    private readonly Vector2 snap;
    private readonly bool snapsVertices;
    private readonly bool isFlat;

    public CanvasPlacement(Graphic graphic, in CanvasView view, float scale, Nudge nudge)
    {
        matrix = graphic.Transform.LocalToWorld;
        this.nudge = nudge;
        isFlat = !view.InWorld;
        var isUpright = isFlat && matrix.M12 == 0 && matrix.M21 == 0 && Math.Abs(matrix.M11 - scale) < SameScale && Math.Abs(matrix.M22 - scale) < SameScale && nudge.Scale == 1;
        snapsVertices = isUpright && !graphic.HasLetters;
        PixelsPerUnit = isUpright ? scale : matrix.GetScale() * nudge.Scale * view.PixelsPerUnitAt(matrix.Translation);
        Growth = PixelsPerUnit / graphic.PixelsPerUnit;
        if (!isUpright || snapsVertices)
            return;

        // Letters keep their distances; only the corner of their rectangle moves onto a pixel.
        var rect = graphic.Rectangle.Rect;
        var corner = ToPixels(new Vector3(rect.X, rect.Y, 0));
        snap = new Vector2(MathF.Round(corner.X) - corner.X, MathF.Round(corner.Y) - corner.Y);
    }

    public float PixelsPerUnit { get; }

    /// <summary>How much larger it is shown than its mesh was built for.</summary>
    public float Growth { get; }

    public Vector3 ToPixels(Vector3 point)
    {
        var at = Vector3.Transform(point, matrix);
        if (!isFlat)
            return at;

        var flat = nudge.IsNone ? new Vector2(at.X, at.Y) : nudge.Apply(new Vector2(at.X, at.Y));
        return snapsVertices ? new Vector3(MathF.Round(flat.X), MathF.Round(flat.Y), 0) : new Vector3(flat + snap, 0);
    }

    public Rect BoundsOf(Graphic graphic)
    {
        var local = graphic.Bounds;
        Vector3 a = ToPixels(new Vector3(local.X, local.Y, 0)), b = ToPixels(new Vector3(local.Right, local.Top, 0));
        if (matrix.M12 == 0 && matrix.M21 == 0)
            return Between(Vector3.Min(a, b), Vector3.Max(a, b));

        Vector3 c = ToPixels(new Vector3(local.X, local.Top, 0)), d = ToPixels(new Vector3(local.Right, local.Y, 0));
        return Between(Vector3.Min(Vector3.Min(a, b), Vector3.Min(c, d)), Vector3.Max(Vector3.Max(a, b), Vector3.Max(c, d)));
    }

    private static Rect Between(Vector3 low, Vector3 high) => new(low.X, low.Y, high.X - low.X, high.Y - low.Y);
}
