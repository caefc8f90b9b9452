using Engine;
using SkiaSharp;
using Svg.Skia;

namespace ContentBuilder;

/// <summary>Paints SVG pictures into pixels with premultiplied colours, from the lowest row up.</summary>
internal static class SpritePainter
{
    /// <param name="density">Pixels for each unit of the picture.</param>
    /// <param name="ink">The width in units of the dark outline around the shape; 0 for none.</param>
    /// <returns>Null when the text is no picture.</returns>
    public static unsafe byte[]? Paint(string svg, int width, int height, float density, float ink, Color inkColor)
    {
        using var drawing = new SKSvg();
        using var picture = drawing.FromSvg(svg);
        if (picture == null)
            return null;

        var info = new SKImageInfo(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        var pixels = new byte[info.BytesSize];
        fixed (byte* data = pixels)
        {
            using var surface = SKSurface.Create(info, (nint)data, info.RowBytes);
            surface.Canvas.Scale(density);
            surface.Canvas.DrawPicture(picture);
        }
        if (ink > 0)
            InkOutline.Draw(pixels, width, height, ink * density, inkColor);
        TurnOver(pixels, info.RowBytes);
        return pixels;
    }

    private static void TurnOver(Span<byte> pixels, int rowBytes)
    {
        Span<byte> kept = new byte[rowBytes];
        for (; pixels.Length >= 2 * rowBytes; pixels = pixels[rowBytes..^rowBytes])
        {
            pixels[..rowBytes].CopyTo(kept);
            pixels[^rowBytes..].CopyTo(pixels);
            kept.CopyTo(pixels[^rowBytes..]);
        }
    }
}
