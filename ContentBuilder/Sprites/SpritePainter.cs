using Engine;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuilder;

/// <summary>Paints SVG pictures into pixels with premultiplied colours, from the lowest row up.</summary>
internal static class SpritePainter
{
    private const int OutlineSteps = 24;

    /// <param name="density">Pixels for each unit of the picture.</param>
    /// <param name="ink">The width in units of the dark outline around the shape; 0 for none.</param>
    /// <returns>Null when the text is no picture.</returns>
    public static byte[]? Paint(string svg, int width, int height, float density, float ink, Color inkColor)
    {
        using var drawing = new SKSvg();
        using var picture = drawing.FromSvg(svg);
        if (picture == null)
            return null;

        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var surface = SKSurface.Create(info);
        surface.Canvas.Scale(density);
        surface.Canvas.DrawPicture(picture);
        using var art = surface.Snapshot();
        if (ink == 0)
            return ReadPixels(art, info);

        using var outlined = SKSurface.Create(info);
        DrawOutline(outlined.Canvas, art, ink * density, inkColor);
        outlined.Canvas.DrawImage(art, 0, 0, SKSamplingOptions.Default);
        using var result = outlined.Snapshot();
        return ReadPixels(result, info);
    }

    /// <summary>Stamps the silhouette around a circle; it sits a little low, so that shapes gain weight at the bottom.</summary>
    private static void DrawOutline(SKCanvas canvas, SKImage art, float width, Color color)
    {
        const float sag = 0.35f;
        Color32 ink = color;
        using var filter = SKColorFilter.CreateBlendMode(new SKColor(ink.R, ink.G, ink.B, ink.A), SKBlendMode.SrcIn);
        using var paint = new SKPaint { ColorFilter = filter };
        var sampling = new SKSamplingOptions(SKFilterMode.Linear);
        for (var i = 0; i < OutlineSteps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / OutlineSteps);
            canvas.DrawImage(art, cos * width, (sin + sag) * width, sampling, paint);
        }
    }

    private static unsafe byte[] ReadPixels(SKImage image, SKImageInfo info)
    {
        var fromTop = new byte[info.BytesSize];
        fixed (byte* data = fromTop)
            image.ReadPixels(info, (nint)data, info.RowBytes, 0, 0);

        var pixels = new byte[fromTop.Length];
        for (var y = 0; y < info.Height; y++)
            fromTop.AsSpan(y * info.RowBytes, info.RowBytes).CopyTo(pixels.AsSpan((info.Height - 1 - y) * info.RowBytes));
        return pixels;
    }
}
