/*
 * Wraps the canvas calls that the face painters share, so that each call makes and disposes its
 * own paint and path. Outlines are passed as builders and only snapshotted here, so a caller can
 * fill, clip and stroke the same one in turn.
 */
using SkiaSharp;

namespace ContentBuilder;

/// <summary>Short forms for painting smooth shapes and round lines.</summary>
internal static class Brush
{
    public static void Fill(this SKCanvas canvas, SKPathBuilder outline, SKColor color)
    {
        using var path = outline.Snapshot();
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawPath(path, paint);
    }

    public static void FillOval(this SKCanvas canvas, float x, float y, float radiusX, float radiusY, SKColor color)
    {
        using var paint = new SKPaint { IsAntialias = true, Color = color };
        canvas.DrawOval(x, y, radiusX, radiusY, paint);
    }

    public static void Stroke(this SKCanvas canvas, SKPathBuilder line, SKColor color, float width)
    {
        using var path = line.Snapshot();
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = color,
            Style = SKPaintStyle.Stroke,
            StrokeWidth = width,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
        };
        canvas.DrawPath(path, paint);
    }

    /// <summary>Paints only inside the outline until the canvas is restored.</summary>
    public static void Clip(this SKCanvas canvas, SKPathBuilder outline)
    {
        // The clip stays on the canvas after this returns, so callers save before it and restore
        // after it.
        using var path = outline.Snapshot();
        canvas.ClipPath(path, SKClipOperation.Intersect, true);
    }

    /// <summary>
    /// Goes from a at 0 to b at 1 and cuts off fractions: halfway between 100 and 201 is 150. The
    /// result is opaque, whatever the alpha of a and b.
    /// </summary>
    public static SKColor Mix(this SKColor a, SKColor b, float t) => new(
        (byte)float.Lerp(a.Red, b.Red, t), (byte)float.Lerp(a.Green, b.Green, t), (byte)float.Lerp(a.Blue, b.Blue, t));
}
