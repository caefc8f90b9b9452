using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>The same noise without a period, eight points at a time. Places take a third less time with it.</summary>
public static partial class Grain
{
    private const int Lanes = 8;
    private const uint HashOfX = 374761393, HashOfY = 668265263, HashOfBoth = 1274126177;

    private static readonly Vector256<float> Numbers = Vector256.Create(0f, 1, 2, 3, 4, 5, 6, 7);
    private static readonly Vector256<float> OctaveScales = Vector256.Create(1f, 2, 4, 8, 16, 32, 64, 128);
    private static readonly Vector256<float>[] OctaveWeights = [.. Enumerable.Range(0, Lanes + 1).Select(WeightsOf)];

    private static readonly Vector256<float> NeighboursX = Vector256.Create(-1f, 0, 1, -1, 1, -1, 0, 1);
    private static readonly Vector256<float> NeighboursY = Vector256.Create(-1f, -1, -1, 0, 0, 1, 1, 1);

    private static Vector256<float> WeightsOf(int octaves)
    {
        var weights = Enumerable.Range(0, Lanes).Select(i => i < octaves ? MathF.Pow(0.5f, i + 1) : 0).ToArray();
        var total = weights.Sum();
        return Vector256.Create([.. weights.Select(weight => total > 0 ? weight / total : 0)]);
    }

    /// <summary>Each lane is an octave.</summary>
    private static float CloudInLanes(float x, float y, int octaves)
    {
        var values = Value(Vector256.Create(x) * OctaveScales + Numbers * 17.3f, Vector256.Create(y) * OctaveScales - Numbers * 9.1f);
        return Vector256.Sum(values * OctaveWeights[octaves]);
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Value(Vector256<float> x, Vector256<float> y)
    {
        Vector256<float> wholeX = Vector256.Floor(x), wholeY = Vector256.Floor(y);
        Vector256<float> fx = Ease(x - wholeX), fy = Ease(y - wholeY);
        var (left, low) = (Vector256.ConvertToInt32Native(wholeX).AsUInt32() * HashOfX, Vector256.ConvertToInt32Native(wholeY).AsUInt32() * HashOfY);
        var (right, high) = (left + Vector256.Create(HashOfX), low + Vector256.Create(HashOfY));
        Vector256<float> a = Hash(left + low), b = Hash(right + low), c = Hash(left + high), d = Hash(right + high);
        a += (b - a) * fx;
        c += (d - c) * fx;
        return a + (c - a) * fy;
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Ease(Vector256<float> t) => t * t * (Vector256.Create(3f) - 2f * t);

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector256<float> Hash(Vector256<uint> h)
    {
        h = (h ^ h >>> 13) * HashOfBoth;
        return Vector256.ConvertToSingle(((h ^ h >>> 16) & Vector256.Create(0xffffffu)).AsInt32()) * (1f / 16777215f);
    }

    /// <summary>Each lane is one of the eight cells around that of the point.</summary>
    private static (float Border, float Cell) CellsInLanes(float x, float y, float regularity)
    {
        int cellX = Floor(x), cellY = Floor(y);
        var spread = 1f - regularity;
        Vector256<float> aroundX = Vector256.Create((float)cellX) + NeighboursX, aroundY = Vector256.Create((float)cellY) + NeighboursY;
        var hash = Vector256.ConvertToInt32Native(aroundX).AsUInt32() * HashOfX + Vector256.ConvertToInt32Native(aroundY).AsUInt32() * HashOfY;
        var offX = aroundX + Vector256.Create(0.5f - x) + (Hash(hash) - Vector256.Create(0.5f)) * spread;
        var offY = aroundY + Vector256.Create(0.5f - y) + (Hash(hash + Vector256.Create(unchecked(71 * HashOfX + 37 * HashOfY))) - Vector256.Create(0.5f)) * spread;
        var distances = offX * offX + offY * offY;
        var own = new Vector2(cellX + 0.5f + (Hash(cellX, cellY) - 0.5f) * spread - x, cellY + 0.5f + (Hash(cellX + 71, cellY + 37) - 0.5f) * spread - y).LengthSquared();

        var (nearest, second) = TwoSmallest(distances);
        if (own < nearest)
            return (MathF.Sqrt(nearest) - MathF.Sqrt(own), Hash(cellX + 13, cellY + 101));

        var lane = BitOperations.TrailingZeroCount(Vector256.Equals(distances, Vector256.Create(nearest)).ExtractMostSignificantBits());
        return (MathF.Sqrt(Math.Min(second, own)) - MathF.Sqrt(nearest), Hash((int)aroundX[lane] + 13, (int)aroundY[lane] + 101));
    }

    /// <summary>Compares halves until one lane is left.</summary>
    private static (float Smallest, float Second) TwoSmallest(Vector256<float> values)
    {
        var (low, high) = (Vector128.Min(values.GetLower(), values.GetUpper()), Vector128.Max(values.GetLower(), values.GetUpper()));
        Fold(Vector128.Create(2, 3, 0, 1));
        Fold(Vector128.Create(1, 0, 3, 2));
        return (low[0], high[0]);

        void Fold(Vector128<int> order)
        {
            var other = Vector128.Shuffle(low, order);
            high = Vector128.Min(Vector128.Min(high, Vector128.Shuffle(high, order)), Vector128.Max(low, other));
            low = Vector128.Min(low, other);
        }
    }
}
