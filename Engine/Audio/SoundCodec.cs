using System.Buffers.Binary;
using System.Runtime.CompilerServices;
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

    /// <summary>Step sizes that are tried for a block.</summary>
    private const int Trials = 4;

    /// <summary>How many of them lie below the largest that makes sense.</summary>
    private const int SearchWidth = 3;

    /// <summary>Steps lie close together near zero, where most mistakes are.</summary>
    private static readonly double[] Steps = [0.128, 0.388, 0.657, 0.942, 1.256, 1.618, 2.069, 2.733];

    /// <summary>The mistake for each step size and stored number; the upper half is negative.</summary>
    private static readonly int[][] Mistakes = [.. Enumerable.Range(0, StepSizes).Select(size =>
    {
        var scale = 4 * Math.Pow(StepGrowth, size);
        return Enumerable.Range(0, 16).Select(number => (int)Math.Round(Steps[number & 7] * scale) * (number < 8 ? 1 : -1)).ToArray();
    })];

    /// <summary>For each size and the three above it, one in each lane: the smallest mistake and how much every further number adds to it.</summary>
    private static readonly Vector128<int>[][] TrialSteps = TrialsOf((mistakes, number) => mistakes[number] - (number == 0 ? 0 : mistakes[number - 1]), 8);

    /// <summary>In the same way twice the mistakes at which the next number becomes the nearer one.</summary>
    private static readonly Vector128<int>[][] TrialBorders = TrialsOf((mistakes, number) => mistakes[number] + mistakes[number + 1], 7);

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
            var weights = MemoryMarshal.Cast<byte, float>(into[..WeightBytes]);
            LinearGuess.Find(samples, start, SectionLength, weights);
            line.ReadWeights(into);
            EncodeBlocks(samples[start..Math.Min(samples.Length, start + SectionLength)], weights, ref line, into[WeightBytes..]);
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

    private static Vector128<int>[][] TrialsOf(Func<int[], int, int> value, int numbers) => [..
        from size in Enumerable.Range(0, StepSizes - Trials + 1)
        select Enumerable.Range(0, numbers).Select(number => Vector128.Create([.. Mistakes.Skip(size).Take(Trials).Select(mistakes => value(mistakes, number))])).ToArray()];

    private static void EncodeBlocks(ReadOnlySpan<short> samples, ReadOnlySpan<float> weights, ref Line line, Span<byte> packed)
    {
        Span<Vector128<float>> laneWeights = stackalloc Vector128<float>[Taps];
        for (var i = 0; i < Taps; i++)
            laneWeights[i] = Vector128.Create(weights[^(i + 1)]);

        for (var start = 0; start < samples.Length; start += BlockLength)
        {
            var block = samples[start..Math.Min(samples.Length, start + BlockLength)];
            // The guesses get a little worse than these, because they come from packed samples.
            var largest = 1 + SizeThatReaches(LargestMistake(block, line, weights));
            EncodeBlock(block, Math.Clamp(largest - SearchWidth, 0, StepSizes - Trials), ref line, laneWeights, packed[(start / BlockLength * BlockBytes)..]);
            line.Advance();
        }
    }

    /// <summary>How far the guesses are off at most, if all samples before were exact.</summary>
    private static int LargestMistake(ReadOnlySpan<short> samples, Line line, ReadOnlySpan<float> weights)
    {
        for (var i = 0; i < BlockLength; i++)
            line.Set(i, samples[Math.Min(i, samples.Length - 1)]);
        var (first, second) = (line.Eight(Taps), line.Eight(Taps + 8));
        for (var i = 0; i < Taps; i++)
        {
            first -= weights[^(i + 1)] * line.Eight(i);
            second -= weights[^(i + 1)] * line.Eight(i + 8);
        }
        var largest = Vector256.Max(Vector256.Abs(first), Vector256.Abs(second));
        var four = Vector128.Max(largest.GetLower(), largest.GetUpper());
        return (int)Math.Max(Math.Max(four[0], four[1]), Math.Max(four[2], four[3]));
    }

    private static int SizeThatReaches(int mistake)
    {
        var size = 0;
        while (size < StepSizes - 1 && Mistakes[size][7] < mistake)
            size++;
        return size;
    }

    /// <summary>Tries four step sizes from this one on, each in a lane, and keeps the best. Together they take hardly longer than one.</summary>
    private static void EncodeBlock(ReadOnlySpan<short> samples, int size, ref Line line, ReadOnlySpan<Vector128<float>> weights, Span<byte> packed)
    {
        Span<Vector128<float>> tried = stackalloc Vector128<float>[Taps + BlockLength];
        for (var i = 0; i < Taps; i++)
            tried[i] = Vector128.Create(line[i]);

        ReadOnlySpan<Vector128<int>> steps = TrialSteps[size], borders = TrialBorders[size];
        var error = Vector128<float>.Zero;
        Span<Vector128<int>> numbers = [Vector128<int>.Zero, Vector128<int>.Zero];    // eight in each
        for (var i = 0; i < samples.Length; i++)
        {
            var guess = Guess(tried[i..], weights);
            var wanted = Vector128.Create((int)samples[i]) - guess;
            var isNegative = wanted >> 31;
            var twice = Vector128.Abs(wanted) << 1;
            var (mistake, number) = (steps[0], isNegative & Vector128.Create(8));
            for (var border = 0; border < borders.Length; border++)
            {
                var isPassed = Vector128.GreaterThan(twice, borders[border]);
                mistake += isPassed & steps[border + 1];
                number -= isPassed;
            }

            var sample = Vector128.Clamp(guess + ((mistake ^ isNegative) - isNegative), Vector128.Create((int)short.MinValue), Vector128.Create((int)short.MaxValue));
            tried[Taps + i] = Vector128.ConvertToSingle(sample);
            var off = tried[Taps + i] - Vector128.Create((float)samples[i]);
            error += off * off;
            numbers[i / 8] |= number << (i % 8 * 4);
        }

        var best = 0;
        for (var trial = 1; trial < Trials; trial++)
            if (error[trial] < error[best])
                best = trial;
        for (var i = 0; i < samples.Length; i++)
            line.Set(i, (int)tried[Taps + i][best]);
        packed[0] = (byte)(size + best);
        BinaryPrimitives.WriteInt32LittleEndian(packed[1..], numbers[0][best]);
        BinaryPrimitives.WriteInt32LittleEndian(packed[5..], numbers[1][best]);
    }

    /// <summary>The same as <see cref="Line.Guess"/> for the line of each lane. Its sums must have the same order.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<int> Guess(ReadOnlySpan<Vector128<float>> samples, ReadOnlySpan<Vector128<float>> weights)
    {
        var sum = Sum(samples, weights, 0) + Sum(samples, weights, 1) + (Sum(samples, weights, 2) + Sum(samples, weights, 3));
        return Vector128.ConvertToInt32Native(Vector128.Clamp(sum, Vector128.Create((float)short.MinValue), Vector128.Create((float)short.MaxValue)));

        [MethodImpl(MethodImplOptions.AggressiveInlining)]
        static Vector128<float> Sum(ReadOnlySpan<Vector128<float>> samples, ReadOnlySpan<Vector128<float>> weights, int i) =>
            samples[i] * weights[i] + samples[i + 4] * weights[i + 4] + (samples[i + 8] * weights[i + 8] + samples[i + 12] * weights[i + 12]);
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
            readonly get => samples[i];
            set => samples[i] = value;
        }

        public readonly Vector256<float> Eight(int first) => Vector256.LoadUnsafe(in samples[0], (nuint)first);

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

        [InlineArray(Taps + BlockLength)]
        private struct Samples
        {
            private float first;
        }
    }
}
