using SkiaSharp;

namespace Engine;

/// <summary>Pixels in memory: red, green, blue and alpha, from the lowest row up.</summary>
public sealed record Picture(int Width, int Height, byte[] Pixels)
{
    private const int BytesPerPixel = 4;

    /// <summary>Smaller steps of a colour are noise of the graphics card.</summary>
    private const int SmallestDifference = 8;

    /// <summary>Whether at least this share of the pixels has another colour.</summary>
    public bool DiffersFrom(Picture other, float share) =>
        other.Width != Width || other.Height != Height || CountDifferent(other) >= share * Width * Height;

    /// <summary>Writes a PNG file, without the alpha.</summary>
    public void Save(string path)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        using var upright = new SKBitmap(Width, Height, SKColorType.Rgb888x, SKAlphaType.Opaque);
        var row = Width * BytesPerPixel;
        for (var y = 0; y < Height; y++)
            Pixels.AsSpan((Height - 1 - y) * row, row).CopyTo(upright.GetPixelSpan()[(y * row)..]);
        using var file = File.Create(path);
        using var pixels = upright.PeekPixels();
        pixels.Encode(file, new SKPngEncoderOptions(SKPngEncoderFilterFlags.None, zLibLevel: 1));
    }

    private int CountDifferent(Picture other)
    {
        var count = 0;
        for (var i = 0; i < Pixels.Length; i += BytesPerPixel)
            for (var part = 0; part < 3; part++)
            {
                if (Math.Abs(Pixels[i + part] - other.Pixels[i + part]) < SmallestDifference)
                    continue;

                count++;
                break;
            }
        return count;
    }
}
