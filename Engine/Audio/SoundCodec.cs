using System.Numerics;
using System.Runtime.InteropServices;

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

    private const int BlockBytes = 1 + BlockLength / 2;
    private const int WeightBytes = Predictor.Taps * sizeof(float);
    private const int SectionBytes = WeightBytes + SectionLength / BlockLength * BlockBytes;
    private const int StepSizes = 64;
    private const double StepGrowth = 1.155;

    /// <summary>How many sizes are tried below the largest that makes sense.</summary>
    private const int SearchWidth = 7;

    /// <summary>Steps lie close together near zero, where most mistakes are.</summary>
    private static readonly double[] Steps = [0.128, 0.388, 0.657, 0.942, 1.256, 1.618, 2.069, 2.733];

    /// <summary>The mistake for each step size and stored number; the upper half is negative.</summary>
    private static readonly int[][] Mistakes = [.. Enumerable.Range(0, StepSizes).Select(size =>
    {
        var scale = 4 * Math.Pow(StepGrowth, size);
        return Enumerable.Range(0, 16).Select(number => (int)Math.Round(Steps[number & 7] * scale) * (number < 8 ? 1 : -1)).ToArray();
    })];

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
        var predictor = new Predictor();
        if (loops)
            for (var i = Math.Max(0, samples.Length - Predictor.Taps); i < samples.Length; i++)
                predictor.Hear(samples[i]);
        predictor.WritePast(packed);

        for (var section = 0; section * SectionLength < samples.Length; section++)
        {
            var into = packed.AsSpan(WeightBytes + section * SectionBytes);
            LinearGuess.Find(samples, section * SectionLength, SectionLength, MemoryMarshal.Cast<byte, float>(into[..WeightBytes]));
            predictor.ReadWeights(into);
            var part = samples[(section * SectionLength)..Math.Min(samples.Length, (section + 1) * SectionLength)];
            EncodeBlocks(part, ref predictor, into[WeightBytes..]);
        }
        return packed;
    }

    /// <summary>Unpacks the block that begins with the sample <paramref name="at"/>. Blocks come in their order; the first may come again.</summary>
    internal static void Decode(ReadOnlySpan<byte> packed, int at, ref Predictor predictor, Span<float> samples)
    {
        var (section, place) = Math.DivRem(at, SectionLength);
        var from = packed[(WeightBytes + section * SectionBytes)..];
        if (at == 0)
            predictor.ReadPast(packed);
        if (place == 0)
            predictor.ReadWeights(from);

        var block = from.Slice(WeightBytes + place / BlockLength * BlockBytes, BlockBytes);
        var mistakes = Mistakes[block[0]];
        for (var i = 0; i < BlockLength; i += 2)
        {
            var two = block[1 + i / 2];
            samples[i] = predictor.Next(mistakes[two & 15]) / 32768f;
            samples[i + 1] = predictor.Next(mistakes[two >> 4]) / 32768f;
        }
    }

    private static void EncodeBlocks(ReadOnlySpan<short> samples, ref Predictor predictor, Span<byte> packed)
    {
        Span<byte> trial = stackalloc byte[BlockBytes];
        for (var start = 0; start < samples.Length; start += BlockLength)
        {
            var block = samples[start..Math.Min(samples.Length, start + BlockLength)];
            var (smallest, reached) = (long.MaxValue, predictor);
            // The guesses get a little worse than these, because they come from packed samples.
            var largest = Math.Min(StepSizes - 1, 1 + SizeThatReaches(LargestMistake(block, predictor)));
            for (var size = Math.Max(0, largest - SearchWidth); size <= largest; size++)
            {
                var after = predictor;
                var error = TryBlock(block, size, ref after, trial);
                if (error >= smallest)
                    continue;

                (smallest, reached) = (error, after);
                trial.CopyTo(packed[(start / BlockLength * BlockBytes)..]);
            }
            predictor = reached;
        }
    }

    private static int LargestMistake(ReadOnlySpan<short> samples, Predictor predictor)
    {
        var largest = 0;
        foreach (var sample in samples)
        {
            largest = Math.Max(largest, Math.Abs(sample - predictor.Guess()));
            predictor.Hear(sample);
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

    private static long TryBlock(ReadOnlySpan<short> samples, int size, ref Predictor predictor, Span<byte> packed)
    {
        packed.Clear();
        packed[0] = (byte)size;
        var mistakes = Mistakes[size];
        long error = 0;
        for (var i = 0; i < samples.Length; i++)
        {
            var number = Nearest(mistakes, samples[i] - predictor.Guess());
            long off = samples[i] - predictor.Next(mistakes[number]);
            error += off * off;
            packed[1 + i / 2] |= (byte)(number << (i % 2 * 4));
        }
        return error;
    }

    private static int Nearest(int[] mistakes, int wanted)
    {
        var size = Math.Abs(wanted);
        var number = 0;
        while (number < 7 && 2 * size > mistakes[number] + mistakes[number + 1])
            number++;
        return wanted < 0 ? number + 8 : number;
    }

    /// <summary>Guesses a sample from the last sixteen. The lanes are summed in a fixed order, so that every processor finds the same.</summary>
    internal struct Predictor
    {
        public const int Taps = 16;

        private Vector4 past1, past2, past3, past4;
        private Vector4 weight1, weight2, weight3, weight4;

        public void ReadWeights(ReadOnlySpan<byte> from)
        {
            var numbers = MemoryMarshal.Cast<byte, Vector4>(from[..WeightBytes]);
            (weight1, weight2, weight3, weight4) = (numbers[0], numbers[1], numbers[2], numbers[3]);
        }

        public void ReadPast(ReadOnlySpan<byte> from)
        {
            var numbers = MemoryMarshal.Cast<byte, Vector4>(from[..WeightBytes]);
            (past1, past2, past3, past4) = (numbers[0], numbers[1], numbers[2], numbers[3]);
        }

        public readonly void WritePast(Span<byte> into)
        {
            var numbers = MemoryMarshal.Cast<byte, Vector4>(into[..WeightBytes]);
            (numbers[0], numbers[1], numbers[2], numbers[3]) = (past1, past2, past3, past4);
        }

        public readonly int Guess()
        {
            var sum = past1 * weight1 + past2 * weight2 + (past3 * weight3 + past4 * weight4);
            return (int)Math.Clamp(sum.X + sum.Y + (sum.Z + sum.W), short.MinValue, short.MaxValue);
        }

        public int Next(int mistake)
        {
            var sample = Math.Clamp(Guess() + mistake, short.MinValue, short.MaxValue);
            Hear(sample);
            return sample;
        }

        /// <summary>Every vector takes the oldest sample of the one before it.</summary>
        public void Hear(int sample)
        {
            past4 = new Vector4(past3.W, past4.X, past4.Y, past4.Z);
            past3 = new Vector4(past2.W, past3.X, past3.Y, past3.Z);
            past2 = new Vector4(past1.W, past2.X, past2.Y, past2.Z);
            past1 = new Vector4(sample, past1.X, past1.Y, past1.Z);
        }
    }
}
