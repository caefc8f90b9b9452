using System.Buffers;
using System.Numerics;
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>Finds the triangle in front at each sample of some rows of a picture. Few rows at a time stay in the processor's cache.</summary>
internal sealed class SampleBand : IDisposable
{
    /// <summary>No triangle is in front.</summary>
    public const int Nothing = int.MaxValue;

    private readonly int top;
    private readonly int bottom;
    private readonly int width;

    /// <summary>Eight samples are looked at together, and those beyond the right edge need a place too.</summary>
    private readonly int stride;
    private readonly float[] depths;
    private readonly int[] fronts;

    public SampleBand(int width, int top, int bottom)
    {
        (this.width, this.top, this.bottom) = (width, top, bottom);
        stride = width + Vector256<float>.Count;
        var count = stride * (bottom - top);
        depths = ArrayPool<float>.Shared.Rent(count);
        fronts = ArrayPool<int>.Shared.Rent(count);
        Array.Fill(depths, 1, 0, count);
        Array.Fill(fronts, Nothing, 0, count);
    }

    public int this[int x, int y] => fronts[(y - top) * stride + x];

    /// <summary>Notes the triangle wherever it is in front. Its corners run clockwise on the screen.</summary>
    public void Fill(Vector3 a, Vector3 b, Vector3 c, int triangle)
    {
        var low = Vector3.Min(a, Vector3.Min(b, c));
        var high = Vector3.Max(a, Vector3.Max(b, c));
        int left = Math.Max((int)(low.X - 0.5f), 0), right = Math.Min((int)MathF.Ceiling(high.X + 0.5f), width);
        int first = Math.Max((int)(low.Y - 0.5f), top), end = Math.Min((int)MathF.Ceiling(high.Y + 0.5f), bottom);
        if (left >= right || first >= end)
            return;

        var share = 1 / Area(a, b, c);
        float stepA = (b.Y - c.Y) * share, stepB = (c.Y - a.Y) * share;
        var lanes = LaneOperators.Numbers;
        for (var y = first; y < end; y++)
        {
            var at = new Vector3(left + 0.5f, y + 0.5f, 0);
            var sharesA = Vector256.Create(Area(b, c, at) * share) + lanes * stepA;
            var sharesB = Vector256.Create(Area(c, a, at) * share) + lanes * stepB;
            for (var x = left; x < right; x += Vector256<float>.Count)
            {
                var place = (y - top) * stride + x;
                var sharesC = Vector256<float>.One - sharesA - sharesB;
                var depth = sharesA * a.Z + sharesB * b.Z + sharesC * c.Z;
                var nearest = Vector256.Create(depths, place);
                var isInside = Vector256.GreaterThanOrEqual(Vector256.Min(sharesA, Vector256.Min(sharesB, sharesC)), Vector256<float>.Zero);
                var isInFront = isInside & Vector256.LessThan(depth, nearest);
                if (isInFront != Vector256<float>.Zero)
                {
                    Vector256.ConditionalSelect(isInFront, depth, nearest).CopyTo(depths, place);
                    Vector256.ConditionalSelect(isInFront.AsInt32(), Vector256.Create(triangle), Vector256.Create(fronts, place)).CopyTo(fronts, place);
                }
                sharesA += Vector256.Create(stepA * Vector256<float>.Count);
                sharesB += Vector256.Create(stepB * Vector256<float>.Count);
            }
        }
    }

    public void Dispose()
    {
        ArrayPool<float>.Shared.Return(depths);
        ArrayPool<int>.Shared.Return(fronts);
    }

    /// <summary>Twice the area of a triangle; negative when its corners run the other way round.</summary>
    public static float Area(Vector3 a, Vector3 b, Vector3 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
}
