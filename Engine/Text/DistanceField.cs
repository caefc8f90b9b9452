/*
 * Turns a glyph's outline into a small grey picture of distances, which GlyphAtlas copies into its
 * texture. From flattens the outline into straight segments, then Distance measures each pixel
 * against all of them, so the cost grows with pixels times segments. GlyphAtlas calls From from
 * several threads at once; it works because everything written here belongs to the one call.
 */
using SkiaSharp;

namespace Engine;

/// <summary>
/// The distance of each pixel from a glyph's outline: 128 on the outline, 255 at <see cref="Spread"/> pixels inside,
/// 0 as far outside. Distances are exact, measured to the outline's line segments. Rows run from the top down.
/// </summary>
internal sealed class DistanceField
{
    private const int StepsPerCurve = 10;

    private DistanceField(byte[] pixels, int width, int height, int left, int top, float spread)
    {
        (Pixels, Width, Height, Left, Top, Spread) = (pixels, width, height, left, top, spread);
    }

    public byte[] Pixels { get; }
    public int Width { get; }
    public int Height { get; }

    /// <summary>Place of the upper left corner in the coordinates of the outline.</summary>
    public int Left { get; }
    public int Top { get; }

    public float Spread { get; }

    public static DistanceField From(SKPath outline, int spread)
    {
        var box = outline.TightBounds;
        // The margin of one spread on each side leaves room for the field to fall to 0. With edges
        // at 1.3 and 9.2 and a spread of 5, left is -4 and width 19.
        int left = (int)MathF.Floor(box.Left) - spread, top = (int)MathF.Floor(box.Top) - spread;
        int width = (int)MathF.Ceiling(box.Right) + spread - left, height = (int)MathF.Ceiling(box.Bottom) + spread - top;
        var segments = Flatten(outline);
        var pixels = new byte[width * height];
        for (var i = 0; i < pixels.Length; i++)
        {
            // The half moves the measured point from the pixel's corner to its middle.
            var distance = Distance(segments, left + i % width + 0.5f, top + i / width + 0.5f);
            // The last 0.5 makes the cast round instead of cut, and the clamp must come before the
            // cast, or far pixels would wrap. At a spread of 5, 2 pixels inside give 179 and 2
            // outside give 77.
            pixels[i] = (byte)Math.Clamp(127.5f + distance / spread * 127.5f + 0.5f, 0, 255);
        }
        return new DistanceField(pixels, width, height, left, top, spread);
    }

    /// <summary>Signed distance to the nearest segment, above zero inside. Simplified outlines do not overlap, so crossings alternate.</summary>
    private static float Distance(Segment[] segments, float x, float y)
    {
        var nearest = float.MaxValue;
        var isInside = false;
        foreach (ref readonly var s in segments.AsSpan())
        {
            float px = x - s.X, py = y - s.Y;
            // Held to 0 to 1, so that beyond an end the distance is to the end point and not to
            // the endless line.
            var along = Math.Clamp((px * s.Dx + py * s.Dy) * s.InverseLengthSquared, 0, 1);
            float ox = px - along * s.Dx, oy = py - along * s.Dy;
            nearest = Math.Min(nearest, ox * ox + oy * oy);

            // Counts segments crossed on the way to the right; an odd number means inside. The end
            // points' heights are compared the same way, so a corner shared by two segments is not
            // counted twice. A level segment fails the first test, which keeps Dy from being 0 in
            // the division.
            if (py >= 0 != py >= s.Dy && px < s.Dx * py / s.Dy)
                isInside = !isInside;
        }
        var distance = MathF.Sqrt(nearest);
        return isInside ? distance : -distance;
    }

    private static Segment[] Flatten(SKPath outline)
    {
        var segments = new List<Segment>();
        using var simple = outline.Simplify() ?? new SKPath(outline);
        // True closes each contour; a gap would break the count of crossings.
        using var iterator = simple.CreateIterator(true);
        Span<SKPoint> points = stackalloc SKPoint[4];
        for (SKPathVerb verb; (verb = iterator.Next(points)) != SKPathVerb.Done;)
        {
            var from = points[0];
            // Moves and closes take no steps and add nothing.
            var steps = verb switch { SKPathVerb.Line => 1, SKPathVerb.Quad or SKPathVerb.Conic or SKPathVerb.Cubic => StepsPerCurve, _ => 0 };
            for (var i = 1; i <= steps; i++)
            {
                var to = PointAt(verb, points, (float)i / steps);
                // A segment without length would have an infinite inverse and turn the distance
                // into NaN.
                if (to != from)
                    segments.Add(new Segment(from, to));
                from = to;
            }
        }
        return [.. segments];
    }

    private static SKPoint PointAt(SKPathVerb verb, ReadOnlySpan<SKPoint> p, float t)
    {
        var s = 1 - t;
        // The weights sum to 1. Those of points that the verb lacks are 0, because the span may
        // still hold points of an earlier verb there.
        var (a, b, c, d) = verb switch
        {
            SKPathVerb.Line => (s, t, 0f, 0f),
            SKPathVerb.Cubic => (s * s * s, 3 * s * s * t, 3 * s * t * t, t * t * t),
            _ => (s * s, 2 * s * t, t * t, 0f),
        };
        return new SKPoint(a * p[0].X + b * p[1].X + c * p[2].X + d * p[3].X, a * p[0].Y + b * p[1].Y + c * p[2].Y + d * p[3].Y);
    }

    private readonly struct Segment(SKPoint from, SKPoint to)
    {
        public readonly float X = from.X, Y = from.Y, Dx = to.X - from.X, Dy = to.Y - from.Y;
        /// <summary>
        /// Worked out once here, so that Distance needs no division for it at each pixel.
        /// </summary>
        public readonly float InverseLengthSquared = 1 / ((to.X - from.X) * (to.X - from.X) + (to.Y - from.Y) * (to.Y - from.Y));
    }
}
