namespace Engine;

/// <summary>
/// The half, the quarter and all further copies of a picture, down to one pixel. Made here on worker threads, because
/// some graphics drivers need long to make them and everything waits meanwhile.
/// </summary>
public static class SmallerCopies
{
    private const int BytesPerPixel = 4;

    /// <summary>The bytes of a picture with all its copies behind it.</summary>
    public static int LengthWith(int width, int height)
    {
        var length = width * height * BytesPerPixel;
        while (width > 1 || height > 1)
        {
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            length += width * height * BytesPerPixel;
        }
        return length;
    }

    /// <param name="pixels">The picture, four bytes for each pixel, with room for the copies behind it.</param>
    public static void Fill(Memory<byte> pixels, int width, int height)
    {
        for (var from = 0; width > 1 || height > 1;)
        {
            var (start, into) = (from, from + width * height * BytesPerPixel);
            var (fullWidth, fullHeight) = (width, height);
            (width, height) = (Math.Max(width / 2, 1), Math.Max(height / 2, 1));
            var halfWidth = width;
            Parallel.For(0, height, row =>
            {
                var all = pixels.Span;
                int lower = start + Math.Min(row * 2, fullHeight - 1) * fullWidth * BytesPerPixel, upper = start + Math.Min(row * 2 + 1, fullHeight - 1) * fullWidth * BytesPerPixel;
                for (var column = 0; column < halfWidth; column++)
                {
                    int left = column * 2 * BytesPerPixel, right = Math.Min(column * 2 + 1, fullWidth - 1) * BytesPerPixel;
                    var to = into + (row * halfWidth + column) * BytesPerPixel;
                    for (var part = 0; part < BytesPerPixel; part++)
                        all[to + part] = (byte)((all[lower + left + part] + all[lower + right + part] + all[upper + left + part] + all[upper + right + part] + 2) / 4);
                }
            });
            from = into;
        }
    }
}
