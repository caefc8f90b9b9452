using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;

namespace Engine;

/// <summary>
/// Packs one channel of sound into less than five bits a sample. Each sample is guessed from the sixteen before it; what is
/// stored is how far the guess was off, in sixteen steps of a size that fits the block. The weights of the guess fit their
/// section and lie before it.
/// </summary>
public static class SoundCodec
{
    /// <summary>Samples that share one step size.</summary>
    public const int BlockLength = 16;

    /// <summary>Samples that share the weights of the guess.</summary>
    private const int SectionLength = 4096;

    /// <summary>Samples from which the next one is guessed.</summary>
    private const int Taps = 16;

    private const int BlockBytes = 1 + BlockLength / 2;
    private const int WeightBytes = Taps * sizeof(float);
    private const int SectionBytes = WeightBytes + SectionLength / BlockLength * BlockBytes;
    private const int StepSizes = 64;
    private const double StepGrowth = 1.155;

    /// <summary>How many sizes are tried below the largest that makes sense.</summary>
    private const int SearchWidth = 2;

    /// <summary>Steps lie close together near zero, where most mistakes are.</summary>
    private static readonly double[] Steps = [0.128, 0.388, 0.657, 0.942, 1.256, 1.618, 2.069, 2.733];

    /// <summary>The mistake for each step size and stored number; the upper half is negative.</summary>
    private static readonly int[][] Mistakes = [.. Enumerable.Range(0, StepSizes).Select(size =>
    {
        var scale = 4 * Math.Pow(StepGrowth, size);
        return Enumerable.Range(0, 16).Select(number => (int)Math.Round(Steps[number & 7] * scale) * (number < 8 ? 1 : -1)).ToArray();
    })];

    /// <summary>For each step size, twice the mistakes at which the next number becomes the nearer one. Comparing with all at once packs a seventh faster.</summary>
    private static readonly Vector256<int>[] Borders = [.. Mistakes.Select(mistakes =>
        Vector256.Create([.. Enumerable.Range(0, 7).Select(number => mistakes[number] + mistakes[number + 1]), int.MaxValue]))];

    /// <summary>The bytes that a channel of this length takes.</summary>
    public static int PackedLength(int samples)
    {
        var (sections, rest) = Math.DivRem(samples, SectionLength);
        return WeightBytes + sections * SectionBytes + (rest == 0 ? 0 : WeightBytes + (rest + BlockLength - 1) / BlockLength * BlockBytes);
    }

    /// <param name="loops">The end leads into the start, so the first samples are guessed from the last ones.</param>
    public static byte[] Encode(ReadOnlySpan<short> samples, bool loops)
    {
        var packed = new byte[PackedLength(samples.Length)];
        var line = new Line();
        if (loops)
            for (var i = 0; i < Math.Min(Taps, samples.Length); i++)
                line[Taps - 1 - i] = samples[^(i + 1)];
        line.WritePast(packed);

        for (var start = 0; start < samples.Length; start += SectionLength)
        {
            var into = packed.AsSpan(WeightBytes + start / SectionLength * SectionBytes);
            LinearGuess.Find(samples, start, SectionLength, MemoryMarshal.Cast<byte, float>(into[..WeightBytes]));
            line.ReadWeights(into);
            EncodeBlocks(samples[start..Math.Min(samples.Length, start + SectionLength)], ref line, into[WeightBytes..]);
        }
        return packed;
    }

    /// <summary>Unpacks the block that begins with the sample <paramref name="at"/>. Blocks come in their order; the first may come again.</summary>
    internal static void Decode(ReadOnlySpan<byte> packed, int at, ref Line line, Span<float> samples)
    {
        var (section, place) = Math.DivRem(at, SectionLength);
        var from = packed[(WeightBytes + section * SectionBytes)..];
        if (at == 0)
            line.ReadPast(packed);
        if (place == 0)
            line.ReadWeights(from);

        var block = from.Slice(WeightBytes + place / BlockLength * BlockBytes, BlockBytes);
        var mistakes = Mistakes[block[0]];
        for (var i = 0; i < BlockLength; i++)
            samples[i] = line.Set(i, line.Guess(i) + mistakes[block[1 + i / 2] >> (i % 2 * 4) & 15]) / 32768f;
        line.Advance();
    }

    private static void EncodeBlocks(ReadOnlySpan<short> samples, ref Line line, Span<byte> packed)
    {
        Span<byte> trial = stackalloc byte[BlockBytes];
        for (var start = 0; start < samples.Length; start += BlockLength)
        {
            var block = samples[start..Math.Min(samples.Length, start + BlockLength)];
            var (smallest, best) = (long.MaxValue, line);
            // The guesses get a little worse than these, because they come from packed samples.
            var largest = Math.Min(StepSizes - 1, 1 + SizeThatReaches(LargestMistake(block, ref line)));
            for (var size = Math.Max(0, largest - SearchWidth); size <= largest; size++)
            {
                var error = TryBlock(block, size, ref line, trial);
                if (error >= smallest)
                    continue;

                (smallest, best) = (error, line);
                trial.CopyTo(packed[(start / BlockLength * BlockBytes)..]);
            }
            line = best;
            line.Advance();
        }
    }

    private static int LargestMistake(ReadOnlySpan<short> samples, ref Line line)
    {
        var largest = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            largest = Math.Max(largest, Math.Abs(samples[i] - line.Guess(i)));
            line.Set(i, samples[i]);
        }
        return largest;
    }

    private static int SizeThatReaches(int mistake)
    {
        var size = 0;
        while (size < StepSizes - 1 && Mistakes[size][7] < mistake)
            size++;
        return size;
    }

    private static long TryBlock(ReadOnlySpan<short> samples, int size, ref Line line, Span<byte> packed)
    {
        packed.Clear();
        packed[0] = (byte)size;
        var (mistakes, borders) = (Mistakes[size], Borders[size]);
        long error = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var guess = line.Guess(i);
            var number = Nearest(borders, samples[i] - guess);
            long off = samples[i] - line.Set(i, guess + mistakes[number]);
            error += off * off;
            packed[1 + i / 2] |= (byte)(number << (i % 2 * 4));
        }
        return error;
    }

    private static int Nearest(Vector256<int> borders, int wanted)
    {
        var passed = Vector256.GreaterThan(Vector256.Create(2 * Math.Abs(wanted)), borders).ExtractMostSignificantBits();
        return BitOperations.PopCount(passed) + (wanted < 0 ? 8 : 0);
    }

    /// <summary>
    /// The samples of a block behind the sixteen before it, with the weights of the guess. Lanes are summed in a fixed
    /// order, so that every processor finds the same.
    /// </summary>
    internal struct Line
    {
        private Samples samples;
        private Vector128<float> weight1, weight2, weight3, weight4;

        /// <summary>From the oldest one on.</summary>
        public float this[int i]
        {
            set => samples[i] = value;
        }

        /// <summary>They lie in the file with the newest sample's first.</summary>
        public void ReadWeights(ReadOnlySpan<byte> from)
        {
            var stored = MemoryMarshal.Cast<byte, float>(from[..WeightBytes]);
            (weight4, weight3, weight2, weight1) = (Reversed(stored), Reversed(stored[4..]), Reversed(stored[8..]), Reversed(stored[12..]));
        }

        public void ReadPast(ReadOnlySpan<byte> from) => MemoryMarshal.Cast<byte, float>(from[..WeightBytes]).CopyTo(samples);

        public void WritePast(Span<byte> into) => ((Span<float>)samples)[..Taps].CopyTo(MemoryMarshal.Cast<byte, float>(into[..WeightBytes]));

        /// <summary>What sample i of the block should be, from all before it.</summary>
        public readonly int Guess(int i)
        {
            ref readonly var first = ref samples[0];
            var sum = Vector128.LoadUnsafe(in first, (nuint)i) * weight1 + Vector128.LoadUnsafe(in first, (nuint)i + 4) * weight2
                + (Vector128.LoadUnsafe(in first, (nuint)i + 8) * weight3 + Vector128.LoadUnsafe(in first, (nuint)i + 12) * weight4);
            return (int)Math.Clamp(sum[0] + sum[1] + (sum[2] + sum[3]), short.MinValue, short.MaxValue);
        }

        public int Set(int i, int sample)
        {
            sample = Math.Clamp(sample, short.MinValue, short.MaxValue);
            samples[Taps + i] = sample;
            return sample;
        }

        /// <summary>Goes on to the next block.</summary>
        public void Advance()
        {
            Span<float> all = samples;
            all[BlockLength..].CopyTo(all);
        }

        private static Vector128<float> Reversed(ReadOnlySpan<float> four) => Vector128.Create(four[3], four[2], four[1], four[0]);

        [System.Runtime.CompilerServices.InlineArray(Taps + BlockLength)]
        private struct Samples
        {
            private float first;
        }
    }
}
