/*
 * Packs RGBA pixels into blocks of 10 bytes, or 18 with alpha, and unpacks them again. A block
 * holds the low colour in bytes 0-2, the high one in 3-5 and sixteen two-bit steps in 6-9; alpha
 * adds its two ends in 10-11 and sixteen three-bit steps in 12-17. Pack and Unpack work on rows of
 * blocks in parallel, each row writing only its own range. Neither sizes nor the alpha flag are
 * stored, so Unpack needs the same ones that Pack was given.
 */
using System.Buffers.Binary;
using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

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

    /// <summary>Multiplied with these, the steps of pixels stand side by side: two bits for a colour, three for alpha.</summary>
    private static readonly Vector512<uint> ColorPlaces = Vector512.Create([.. Enumerable.Range(0, Side * Side).Select(i => 1u << i * 2)]);
    /// <summary>
    /// Eight places only, as eight steps of three bits fill 24 bits; all sixteen would need 48 and
    /// overflow a uint.
    /// </summary>
    private static readonly Vector256<uint> AlphaPlaces = Vector256.Create([.. Enumerable.Range(0, Side * Side / 2).Select(i => 1u << i * 3)]);

    /// <summary>
    /// An 8 x 8 picture has four blocks: 40 bytes, or 72 with alpha, instead of 256.
    /// </summary>
    public static int LengthOf(int width, int height, bool withAlpha) => width / Side * (height / Side) * (withAlpha ? ColorBytes + AlphaBytes : ColorBytes);

    /// <param name="pixels">Red, green, blue, alpha; both sizes divide by 4.</param>
    public static byte[] Pack(ReadOnlyMemory<byte> pixels, int width, int height, bool withAlpha)
    {
        // Pixels beyond the last whole block would have no place in the result.
        if (width % Side != 0 || height % Side != 0)
            throw new ArgumentException($"{width} x {height} pixels do not part into blocks of {Side} x {Side}");

        var (columns, size) = (width / Side, withAlpha ? ColorBytes + AlphaBytes : ColorBytes);
        var packed = new byte[LengthOf(width, height, withAlpha)];
        Parallel.For(0, height / Side, row =>
        {
            var rows = MemoryMarshal.Cast<byte, uint>(pixels.Span).Slice(row * Side * width, Side * width);
            for (var column = 0; column < columns; column++)
            {
                // Lane y * 4 + x holds the pixel at x, y of the block; the order of the steps in
                // the packed bytes follows from this.
                var block = Vector512.Create(Vector256.Create(Row(rows, 0), Row(rows, 1)), Vector256.Create(Row(rows, 2), Row(rows, 3)));
                var into = packed.AsSpan((row * columns + column) * size, size);
                PackColors(Part(block, 0), Part(block, 1), Part(block, 2), into);
                if (withAlpha)
                    PackAlpha(Part(block, 3), into[ColorBytes..]);

                Vector128<uint> Row(ReadOnlySpan<uint> from, int i) => Vector128.Create(from.Slice(i * width + column * Side, Side));
            }
        });
        return packed;
    }

    public static void Unpack(byte[] packed, Memory<byte> pixels, int width, int height, bool withAlpha)
    {
        var (columns, size) = (width / Side, withAlpha ? ColorBytes + AlphaBytes : ColorBytes);
        Parallel.For(0, height / Side, row =>
        {
            // Allocated once for each row and refilled for each block, since stack memory is freed
            // only when the method returns.
            Span<byte> colors = stackalloc byte[16];
            Span<byte> alphas = stackalloc byte[8];
            var rows = pixels.Span.Slice(row * Side * width * 4, Side * width * 4);
            for (var column = 0; column < columns; column++)
            {
                var from = packed.AsSpan((row * columns + column) * size, size);
                // Step 0 gives the low colour and step 3 the high one; adding 1 before dividing by
                // 3 rounds to the nearest. Ends of 10 and 20 give 10, 13, 17, 20.
                for (var part = 0; part < 3; part++)
                    for (var step = 0; step < 4; step++)
                        colors[step * 4 + part] = (byte)((from[part] * (3 - step) + from[part + 3] * step + 1) / 3);
                for (var step = 0; step < 8; step++)
                    alphas[step] = withAlpha ? (byte)((from[ColorBytes] * (7 - step) + from[ColorBytes + 1] * step + 3) / 7) : (byte)255;

                for (var i = 0; i < Side * Side; i++)
                {
                    // Four steps share a byte, lowest bits first: pixel 6 lies in byte 7, bits 4
                    // and 5.
                    var color = from[6 + i / 4] >> i % 4 * 2 & 3;
                    var into = rows.Slice((i / Side * width + column * Side + i % Side) * 4, 4);
                    colors.Slice(color * 4, 3).CopyTo(into);
                    // The slice is taken only with alpha, because a block of 10 bytes ends before
                    // it. Otherwise entry 0 serves, which is 255.
                    into[3] = alphas[withAlpha ? AlphaStep(from[(ColorBytes + 2)..], i) : 0];
                }
            }
        });
    }

    private static Vector512<float> Part(Vector512<uint> block, int part) =>
        Vector512.ConvertToSingle((block >>> part * 8 & Vector512.Create(255u)).AsInt32());

    private static void PackColors(Vector512<float> red, Vector512<float> green, Vector512<float> blue, Span<byte> into)
    {
        // Taking the average away lets the products below measure how the channels vary together,
        // not how bright they are.
        var middle = new Vector3(Vector512.Sum(red), Vector512.Sum(green), Vector512.Sum(blue)) / (Side * Side);
        red -= Vector512.Create(middle.X);
        green -= Vector512.Create(middle.Y);
        blue -= Vector512.Create(middle.Z);

        // The direction in which the colours differ most.
        float redGreen = Vector512.Dot(red, green), greenBlue = Vector512.Dot(green, blue), blueRed = Vector512.Dot(blue, red);
        var axis = new Vector3(0.3f, 0.6f, 0.1f);
        // Each round multiplies the axis by the matrix of these products, which turns it towards
        // the direction of greatest spread.
        for (var round = 0; round < 3; round++)
        {
            var sum = new Vector3(Vector512.Dot(red, red), redGreen, blueRed) * axis.X
                + new Vector3(redGreen, Vector512.Dot(green, green), greenBlue) * axis.Y
                + new Vector3(blueRed, greenBlue, Vector512.Dot(blue, blue)) * axis.Z;
            // A block of one colour gives a sum near zero, which can't be normalized. The axis
            // then stays as it is, and both ends fall on the average.
            if (sum.LengthSquared() < 0.0001f)
                break;
            axis = Vector3.Normalize(sum);
        }

        // Signed distance of each pixel from the average along the axis.
        var along = red * axis.X + green * axis.Y + blue * axis.Z;
        var (low, high) = Ends(along);
        WriteColor(middle + axis * low, into);
        WriteColor(middle + axis * high, into[3..]);
        // Each step is at most 3 and has its own two bits, so the sum carries nothing over: steps
        // 1 and 3 in the first two pixels give 1 + 3 * 4 = 13.
        BinaryPrimitives.WriteUInt32LittleEndian(into[6..], Vector512.Sum(Steps(along, low, high, 3) * ColorPlaces));
    }

    private static void PackAlpha(Vector512<float> alpha, Span<byte> into)
    {
        // Alpha values are whole numbers from 0 to 255 here, so the casts to byte lose nothing.
        var (low, high) = Ends(alpha);
        (into[0], into[1]) = ((byte)low, (byte)high);
        var steps = Steps(alpha, low, high, 7);
        uint first = Vector256.Sum(steps.GetLower() * AlphaPlaces), second = Vector256.Sum(steps.GetUpper() * AlphaPlaces);
        // The 48 bits go out in two writes: the first takes pixels 0-7 and the lowest byte of the
        // second half, the next its remaining 16 bits.
        BinaryPrimitives.WriteUInt32LittleEndian(into[2..], first | second << 24);
        BinaryPrimitives.WriteUInt16LittleEndian(into[6..], (ushort)(second >> 8));
    }

    private static (float Low, float High) Ends(Vector512<float> values)
    {
        Vector256<float> low = Vector256.Min(values.GetLower(), values.GetUpper()), high = Vector256.Max(values.GetLower(), values.GetUpper());
        Vector128<float> lower = Vector128.Min(low.GetLower(), low.GetUpper()), higher = Vector128.Max(high.GetLower(), high.GetUpper());
        return (MathF.Min(MathF.Min(lower[0], lower[1]), MathF.Min(lower[2], lower[3])), MathF.Max(MathF.Max(higher[0], higher[1]), MathF.Max(higher[2], higher[3])));
    }

    /// <summary>
    /// Rounds to the nearest step from 0 to last. With ends 100 and 240 and last 7 a step is 20
    /// wide, so 155 becomes step 3, which unpacks as 160. Equal ends would divide by zero; there
    /// step 0 fits all pixels.
    /// </summary>
    private static Vector512<uint> Steps(Vector512<float> values, float low, float high, int last) => high > low
        ? Vector512.ConvertToInt32((values - Vector512.Create(low)) * (last / (high - low)) + Vector512.Create(0.5f)).AsUInt32()
        : Vector512<uint>.Zero;

    /// <summary>
    /// Three bits may straddle two bytes: pixel 2 starts at bit 6 and takes its top bit from the
    /// next byte. Pixel 15 ends with the sixth byte, after which nothing may be read.
    /// </summary>
    private static int AlphaStep(ReadOnlySpan<byte> steps, int i)
    {
        var bit = i * 3;
        var word = steps[bit / 8] | (bit / 8 + 1 < 6 ? steps[bit / 8 + 1] << 8 : 0);
        return word >> bit % 8 & 7;
    }

    private static void WriteColor(Vector3 color, Span<byte> into)
    {
        // The ends lie on a fitted line and may leave the colour range, so they are clamped before
        // the cast; adding a half makes the cast round.
        var rounded = Vector3.Clamp(color + new Vector3(0.5f), Vector3.Zero, new Vector3(255));
        (into[0], into[1], into[2]) = ((byte)rounded.X, (byte)rounded.Y, (byte)rounded.Z);
    }
}
