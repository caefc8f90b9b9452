using System.Numerics;

namespace Engine;

/// <summary>
/// Packs painted pictures into a sixth of their size, or a third with alpha: each block of 4 x 4 pixels keeps its two
/// outer colours and where every pixel lies between them. Nothing is lost that one sees on ground, walls or skies; for sharp lines and letters it is
/// too coarse.
/// </summary>
public static class PictureBlocks
{
    private const int Side = 4;
    private const int ColorBytes = 10;
    private const int AlphaBytes = 8;

    public static int LengthOf(int width, int height, bool withAlpha) => width / Side * (height / Side) * (withAlpha ? ColorBytes + AlphaBytes : ColorBytes);

    /// <param name="pixels">Red, green, blue, alpha; both sizes divide by 4.</param>
    public static byte[] Pack(ReadOnlyMemory<byte> pixels, int width, int height, bool withAlpha)
    {
        if (width % Side != 0 || height % Side != 0)
            throw new ArgumentException($"{width} x {height} pixels do not part into blocks of {Side} x {Side}");

        var (columns, size) = (width / Side, withAlpha ? ColorBytes + AlphaBytes : ColorBytes);
        var packed = new byte[LengthOf(width, height, withAlpha)];
        Parallel.For(0, height / Side, row =>
        {
            Span<Vector4> block = stackalloc Vector4[Side * Side];
            for (var column = 0; column < columns; column++)
            {
                for (var i = 0; i < block.Length; i++)
                {
                    var at = pixels.Span.Slice(((row * Side + i / Side) * width + column * Side + i % Side) * 4, 4);
                    block[i] = new Vector4(at[0], at[1], at[2], at[3]);
                }
                var into = packed.AsSpan((row * columns + column) * size, size);
                PackColors(block, into);
                if (withAlpha)
                    PackAlpha(block, into[ColorBytes..]);
            }
        });
        return packed;
    }

    public static void Unpack(byte[] packed, Memory<byte> pixels, int width, int height, bool withAlpha)
    {
        var (columns, size) = (width / Side, withAlpha ? ColorBytes + AlphaBytes : ColorBytes);
        Parallel.For(0, height / Side, row =>
        {
            Span<byte> colors = stackalloc byte[16];
            Span<byte> alphas = stackalloc byte[8];
            var rows = pixels.Span.Slice(row * Side * width * 4, Side * width * 4);
            for (var column = 0; column < columns; column++)
            {
                var from = packed.AsSpan((row * columns + column) * size, size);
                for (var part = 0; part < 3; part++)
                    for (var step = 0; step < 4; step++)
                        colors[step * 4 + part] = (byte)((from[part] * (3 - step) + from[part + 3] * step + 1) / 3);
                for (var step = 0; step < 8; step++)
                    alphas[step] = withAlpha ? (byte)((from[ColorBytes] * (7 - step) + from[ColorBytes + 1] * step + 3) / 7) : (byte)255;

                for (var i = 0; i < Side * Side; i++)
                {
                    var color = from[6 + i / 4] >> i % 4 * 2 & 3;
                    var into = rows.Slice((i / Side * width + column * Side + i % Side) * 4, 4);
                    colors.Slice(color * 4, 3).CopyTo(into);
                    into[3] = alphas[withAlpha ? AlphaStep(from[(ColorBytes + 2)..], i) : 0];
                }
            }
        });
    }

    private static void PackColors(ReadOnlySpan<Vector4> block, Span<byte> into)
    {
        var middle = Vector3.Zero;
        foreach (var pixel in block)
            middle += pixel.AsVector3() / block.Length;

        // The direction in which the colours differ most.
        var axis = new Vector3(0.3f, 0.6f, 0.1f);
        for (var round = 0; round < 3; round++)
        {
            var sum = Vector3.Zero;
            foreach (var pixel in block)
                sum += (pixel.AsVector3() - middle) * Vector3.Dot(pixel.AsVector3() - middle, axis);
            if (sum.LengthSquared() < 0.0001f)
                break;
            axis = Vector3.Normalize(sum);
        }

        float low = 0, high = 0;
        foreach (var pixel in block)
        {
            var along = Vector3.Dot(pixel.AsVector3() - middle, axis);
            (low, high) = (MathF.Min(low, along), MathF.Max(high, along));
        }

        WriteColor(middle + axis * low, into);
        WriteColor(middle + axis * high, into[3..]);
        for (var i = 0; i < block.Length; i++)
        {
            var place = high > low ? (Vector3.Dot(block[i].AsVector3() - middle, axis) - low) / (high - low) : 0;
            into[6 + i / 4] |= (byte)((int)(place * 3 + 0.5f) << i % 4 * 2);
        }
    }

    private static void PackAlpha(ReadOnlySpan<Vector4> block, Span<byte> into)
    {
        float low = 255, high = 0;
        foreach (var pixel in block)
            (low, high) = (MathF.Min(low, pixel.W), MathF.Max(high, pixel.W));
        (into[0], into[1]) = ((byte)low, (byte)high);
        for (var i = 0; i < block.Length; i++)
        {
            var step = high > low ? (int)((block[i].W - low) / (high - low) * 7 + 0.5f) : 0;
            for (var bit = 0; bit < 3; bit++)
                into[2 + (i * 3 + bit) / 8] |= (byte)((step >> bit & 1) << (i * 3 + bit) % 8);
        }
    }

    private static int AlphaStep(ReadOnlySpan<byte> steps, int i)
    {
        var bit = i * 3;
        var word = steps[bit / 8] | (bit / 8 + 1 < 6 ? steps[bit / 8 + 1] << 8 : 0);
        return word >> bit % 8 & 7;
    }

    private static void WriteColor(Vector3 color, Span<byte> into)
    {
        var rounded = Vector3.Clamp(color + new Vector3(0.5f), Vector3.Zero, new Vector3(255));
        (into[0], into[1], into[2]) = ((byte)rounded.X, (byte)rounded.Y, (byte)rounded.Z);
    }
}
