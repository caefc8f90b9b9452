/*
 * Computes value noise, clouds and cells for eight points per call, with the same constants and
 * formulas as the scalar methods, so a change to one side must be made on the other too. Seed
 * turns the whole coordinates into a number, Beside moves it to a neighbouring grid point, and
 * Hash scrambles it into a random value from 0 to 1.
 */
using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>The same noise without a period, for eight points at a time.</summary>
internal static partial class Grain
{
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Lanes Value(Lanes x, Lanes y)
    {
        Lanes wholeX = Vector256.Floor(x), wholeY = Vector256.Floor(y);
        Lanes fx = Ease(x - wholeX), fy = Ease(y - wholeY);
        var corner = Seed(wholeX, wholeY);
        Lanes low = Mix(Hash(corner), Hash(Beside(corner, 1, 0)), fx), high = Mix(Hash(Beside(corner, 0, 1)), Hash(Beside(corner, 1, 1)), fx);
        return Mix(low, high, fy);
    }

    /// <summary>
    /// Needs at least one octave, as the sum is divided by the total weight: two octaves weigh 0.5
    /// + 0.25, and dividing by 0.75 brings the result back to 0 to 1.
    /// </summary>
    public static Lanes Cloud(Lanes x, Lanes y, int octaves)
    {
        var sum = Lanes.Zero;
        float weight = 0.5f, total = 0f;
        for (var i = 0; i < octaves; i++)
        {
            sum += Value(x + i * 17.3f, y - i * 9.1f) * weight;
            total += weight;
            weight *= 0.5f;
            x += x;
            y += y;
        }
        return sum * (1 / total);
    }

    public static (Lanes Border, Lanes Cell) Cells(Lanes x, Lanes y, float regularity = 0.3f)
    {
        Lanes wholeX = Vector256.Floor(x), wholeY = Vector256.Floor(y);
        Lanes fx = x - wholeX, fy = y - wholeY;
        var own = Seed(wholeX, wholeY);
        var spread = 1 - regularity;
        // Distances stay squared until the end, which saves a root for each cell; 81 is the square
        // of the 9 in the scalar method.
        Lanes nearest = Vector256.Create(81f), second = nearest;
        var cell = own;
        for (var j = -1; j <= 1; j++)
            for (var i = -1; i <= 1; i++)
            {
                var seed = Beside(own, i, j);
                Lanes awayX = Hash(seed) * spread + (i + 0.5f - spread / 2) - fx, awayY = Hash(Beside(seed, 71, 37)) * spread + (j + 0.5f - spread / 2) - fy;
                var distance = awayX * awayX + awayY * awayY;
                // These three lines need the old nearest, so it is updated last. With nearest 1,
                // second 4 and a distance of 0.25, second becomes 1 and nearest 0.25.
                cell = Vector256.ConditionalSelect(Vector256.LessThan(distance, nearest).AsUInt32(), seed, cell);
                second = Vector256.Min(second, Vector256.Max(distance, nearest));
                nearest = Vector256.Min(nearest, distance);
            }
        return (Vector256.Sqrt(second) - Vector256.Sqrt(nearest), Hash(Beside(cell, 13, 101)));
    }

    /// <summary>
    /// The edges must differ. With from above to, the step falls instead of rising.
    /// </summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Lanes Step(float from, float to, Lanes value) => Ease(Vector256.Clamp((value - from) * (1 / (to - from)), Lanes.Zero, Lanes.One));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Lanes Mix(Lanes a, Lanes b, Lanes t) => a + (b - a) * t;

    private static Lanes Ease(Lanes t) => t * t * (3f - 2f * t);

    /// <summary>
    /// The coordinates must fit an int, since the native conversion gives platform-dependent
    /// results beyond it.
    /// </summary>
    private static Vector256<uint> Seed(Lanes wholeX, Lanes wholeY) =>
        Vector256.ConvertToInt32Native(wholeX).AsUInt32() * HashOfX + Vector256.ConvertToInt32Native(wholeY).AsUInt32() * HashOfY;

    /// <summary>
    /// The seed is a linear sum that wraps at 32 bits, so a step to a neighbour, even a negative
    /// one, is one constant to add.
    /// </summary>
    private static Vector256<uint> Beside(Vector256<uint> seed, int x, int y) => seed + Vector256.Create(unchecked((uint)x * HashOfX + (uint)y * HashOfY));

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Hash(Vector256<uint> seed)
    {
        seed = (seed ^ seed >>> 13) * HashOfBoth;
        // A float holds whole numbers of 24 bits exactly, and they stay positive as signed ints.
        return Vector256.ConvertToSingle(((seed ^ seed >>> 16) & Vector256.Create(0xffffffu)).AsInt32()) * (1f / 16777215f);
    }
}
