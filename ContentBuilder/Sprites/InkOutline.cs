using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>Puts a dark outline behind a picture: its silhouette, stamped around a circle, for sixteen pixels at once.</summary>
internal static class InkOutline
{
    private const int Stamps = 24;

    /// <summary>It sits a little low, so that shapes gain weight at the bottom.</summary>
    private const float Sag = 0.35f;

    /// <param name="pixels">With premultiplied colours, from the top row down.</param>
    /// <param name="ink">Its width in pixels.</param>
    public static void Draw(byte[] pixels, int width, int height, float ink, Color32 color)
    {
        // The silhouette has an empty edge, so that every stamp finds all of its pixels.
        var edge = (int)MathF.Ceiling(ink * (1 + Sag)) + 1;
        var stride = width + 2 * edge + Vector256<ushort>.Count;
        var shape = new ushort[stride * (height + 2 * edge)];
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x++)
                shape[(y + edge) * stride + x + edge] = pixels[(y * width + x) * 4 + 3];

        var stamps = new Stamp[Stamps];
        for (var i = 0; i < Stamps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Stamps);
            stamps[i] = new Stamp(-cos * ink, -(sin + Sag) * ink, stride);
        }

        var texels = MemoryMarshal.Cast<byte, Color32>(pixels.AsSpan());
        for (var y = 0; y < height; y++)
            for (var x = 0; x < width; x += Vector256<ushort>.Count)
            {
                var bare = Bare(shape, (y + edge) * stride + x + edge, stamps);
                for (var i = 0; i < Math.Min(Vector256<ushort>.Count, width - x); i++)
                    if (bare[i] < 255)
                        PutBehind(ref texels[y * width + x + i], color, 255 - bare[i]);
            }
    }

    /// <summary>How much of these pixels no stamp covers, up to 255.</summary>
    private static Vector256<ushort> Bare(ushort[] shape, int at, Stamp[] stamps)
    {
        var bare = Vector256.Create((ushort)255);
        foreach (var stamp in stamps)
        {
            bare = Share(bare, Vector256.Create((ushort)255) - stamp.Cover(shape, at));
            if (bare == Vector256<ushort>.Zero)
                break;
        }
        return bare;
    }

    private static void PutBehind(ref Color32 front, Color32 color, int cover)
    {
        cover = cover * (255 - front.A) / 255;
        front = new Color32((byte)(front.R + color.R * cover / 255), (byte)(front.G + color.G * cover / 255), (byte)(front.B + color.B * cover / 255), (byte)(front.A + cover));
    }

    /// <summary>A product of two shares, each up to 255.</summary>
    private static Vector256<ushort> Share(Vector256<ushort> a, Vector256<ushort> b)
    {
        var product = a * b + Vector256.Create((ushort)128);
        return product + (product >>> 8) >>> 8;
    }

    /// <summary>The silhouette at some distance, which seldom is a whole number of pixels: then four of them mix.</summary>
    private readonly struct Stamp
    {
        private readonly int offset, stride;
        private readonly ushort topLeft, topRight, bottomLeft, bottomRight;

        public Stamp(float x, float y, int stride)
        {
            var (wholeX, wholeY) = (MathF.Floor(x), MathF.Floor(y));
            var (shareX, shareY) = (x - wholeX, y - wholeY);
            this.stride = stride;
            offset = (int)wholeY * stride + (int)wholeX;
            bottomRight = (ushort)(256 * shareX * shareY);
            bottomLeft = (ushort)(256 * shareY - bottomRight);
            topRight = (ushort)(256 * shareX - bottomRight);
            topLeft = (ushort)(256 - bottomRight - bottomLeft - topRight);
        }

        public Vector256<ushort> Cover(ushort[] shape, int at) =>
            Vector256.Create(shape, at + offset) * topLeft + Vector256.Create(shape, at + offset + 1) * topRight
            + Vector256.Create(shape, at + offset + stride) * bottomLeft + Vector256.Create(shape, at + offset + stride + 1) * bottomRight >>> 8;
    }
}
