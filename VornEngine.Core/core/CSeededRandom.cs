using System.Security.Cryptography;

namespace VornEngine;

/// <summary>
/// A subtractive generator whose numbers depend on nothing but its seed. Client and server draw rewards and offers from
/// it and must agree on every bit, so neither the arithmetic nor the number of samples per call may change.
/// </summary>
public sealed class CSeededRandom
{
    private const int MBIG = int.MaxValue;
    private const int MSEED = 161803398;

    private readonly int[] state = new int[56];     // the first entry is not used
    private int inext;
    private int inextp = 21;

    public CSeededRandom() : this(RandomNumberGenerator.GetInt32(int.MaxValue))
    {
    }

    public CSeededRandom(int seed)
    {
        var mj = MSEED - (seed == int.MinValue ? int.MaxValue : Math.Abs(seed));
        var mk = 1;
        state[55] = mj;
        for (var i = 1; i < 55; i++)
        {
            var ii = 21 * i % 55;
            state[ii] = mk;
            mk = Wrap(mj - mk);
            mj = state[ii];
        }

        for (var k = 0; k < 4; k++)
            for (var i = 1; i < 56; i++)
                state[i] = Wrap(state[i] - state[1 + (i + 30) % 55]);
    }

    /// <summary>How many samples have been taken. With the seed it is all that is needed to go on later.</summary>
    public int Position { get; private set; }

    public void SkipTo(int position)
    {
        while (Position < position)
            InternalSample();
    }

    /// <summary>A number from 0 up to, but without, the greatest integer.</summary>
    public int Next() => InternalSample();

    /// <summary>A number from 0 up to, but without, <paramref name="maxValue"/>.</summary>
    public int Next(int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(maxValue);
        return (int)(NextDouble() * maxValue);
    }

    /// <summary>A number from <paramref name="minValue"/> up to, but without, <paramref name="maxValue"/>; of equal bounds, that bound.</summary>
    public int Next(int minValue, int maxValue)
    {
        ArgumentOutOfRangeException.ThrowIfGreaterThan(minValue, maxValue);
        var range = (long)maxValue - minValue;
        return range <= int.MaxValue
            ? (int)(NextDouble() * range) + minValue
            : (int)((long)(SampleForLargeRange() * range) + minValue);
    }

    /// <summary>A number from 0 up to, but without, 1.</summary>
    public double NextDouble() => InternalSample() * (1.0 / MBIG);      // dividing would differ in the last bit

    public void NextBytes(Span<byte> buffer)
    {
        foreach (ref var value in buffer)
            value = (byte)InternalSample();
    }

    private static int Wrap(int value) => value < 0 ? value + MBIG : value;

    private int InternalSample()
    {
        Position++;
        if (++inext == 56)
            inext = 1;
        if (++inextp == 56)
            inextp = 1;

        var sample = state[inext] - state[inextp];
        if (sample == MBIG)
            sample--;
        return state[inext] = Wrap(sample);
    }

    private double SampleForLargeRange()
    {
        var sample = InternalSample();
        if (InternalSample() % 2 == 0)
            sample = -sample;
        return (sample + (double)(MBIG - 1)) / (2 * (uint)MBIG - 1);
    }
}
