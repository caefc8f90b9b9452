using System.Globalization;
using System.Numerics;

namespace Engine;

/// <summary>
/// A smooth line through points. It is flat before the first and after the last. Content files write the points parted
/// by commas: <c>0 0, 0.7 1.1, 1 1</c>.
/// </summary>
public sealed class Curve : IParsable<Curve>
{
    private readonly Vector2[] points;

    /// <param name="points">Time and value of each, in the order of time.</param>
    public Curve(params ReadOnlySpan<Vector2> points)
    {
        if (points.Length == 0)
            throw new ArgumentException("A curve needs a point");

        this.points = points.ToArray();
    }

    public static Curve Parse(string s, IFormatProvider? provider = null) =>
        TryParse(s, provider, out var curve) ? curve : throw new FormatException($"'{s}' is no curve");

    public static bool TryParse([System.Diagnostics.CodeAnalysis.NotNullWhen(true)] string? s, IFormatProvider? provider, [System.Diagnostics.CodeAnalysis.MaybeNullWhen(false)] out Curve result)
    {
        result = null;
        var parts = (s ?? "").Split(',');
        var points = new Vector2[parts.Length];
        for (var i = 0; i < parts.Length; i++)
        {
            var numbers = parts[i].Split(' ', StringSplitOptions.RemoveEmptyEntries);
            if (numbers.Length != 2 || !TryParseNumber(numbers[0], out points[i].X) || !TryParseNumber(numbers[1], out points[i].Y))
                return false;
            if (i > 0 && points[i].X <= points[i - 1].X)
                return false;
        }

        result = new Curve(points);
        return true;
    }

    public float Evaluate(float t)
    {
        if (t <= points[0].X)
            return points[0].Y;

        var next = 1;
        while (next < points.Length && points[next].X < t)
            next++;
        if (next == points.Length)
            return points[^1].Y;

        var (from, to) = (points[next - 1], points[next]);
        var width = to.X - from.X;
        var part = (t - from.X) / width;
        var leaving = Slope(next - 1) * width;
        var arriving = Slope(next) * width;
        var bend = 3 * (to.Y - from.Y) - 2 * leaving - arriving;
        var twist = 2 * (from.Y - to.Y) + leaving + arriving;
        return from.Y + (leaving + (bend + twist * part) * part) * part;
    }

    /// <summary>The line leaves each point in the direction from its neighbour before to the one after; at both ends straight.</summary>
    private float Slope(int at)
    {
        var before = points[Math.Max(at - 1, 0)];
        var after = points[Math.Min(at + 1, points.Length - 1)];
        return after.X > before.X ? (after.Y - before.Y) / (after.X - before.X) : 0;
    }

    private static bool TryParseNumber(string text, out float number) =>
        float.TryParse(text, NumberStyles.Float, CultureInfo.InvariantCulture, out number);
}
