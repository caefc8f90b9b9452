using System.Numerics;
using System.Runtime.InteropServices;
using System.Runtime.Intrinsics;
using Engine;

namespace ContentBuilder;

/// <summary>A sound that is being made. What would lie behind the end of a loop lands at its start.</summary>
internal sealed class StereoSound(int length, bool loops = false)
{
    public const int Rate = SoundMix.Rate;

    public float[] Left { get; private set; } = new float[length];
    public float[] Right { get; private set; } = new float[length];
    public int Length => Left.Length;
    public bool Loops => loops;

    public static int Frames(double seconds) => (int)Math.Round(seconds * Rate);

    public void Add(StereoSound other, int at, float gain, float pan = 0)
    {
        // Both sides together stay equally loud.
        var left = gain * MathF.Cos((pan + 1) * MathF.PI / 4) * MathF.Sqrt(2);
        var right = gain * MathF.Sin((pan + 1) * MathF.PI / 4) * MathF.Sqrt(2);
        at = loops ? (at % Length + Length) % Length : at;
        for (var from = Math.Max(0, -at); from < other.Length;)
        {
            var to = at + from;
            if (to >= Length && !loops)
                return;

            to %= Length;
            var count = Math.Min(other.Length - from, Length - to);
            Add(other.Left.AsSpan(from, count), left, Left.AsSpan(to, count));
            Add(other.Right.AsSpan(from, count), right, Right.AsSpan(to, count));
            from += count;
        }
    }

    /// <summary>Adds a piece; what would lie behind the end is left out.</summary>
    public void Add(ReadOnlySpan<float> left, ReadOnlySpan<float> right, int at, float gain = 1)
    {
        var count = Math.Clamp(Length - at, 0, left.Length);
        Add(left[..count], gain, Left.AsSpan(at, count));
        Add(right[..count], gain, Right.AsSpan(at, count));
    }

    /// <summary>Copies a piece, with silence behind the end.</summary>
    /// <returns>How much lies before the end.</returns>
    public int CopyTo(Span<float> left, Span<float> right, int at)
    {
        var count = Math.Min(Length - at, left.Length);
        Left.AsSpan(at, count).CopyTo(left);
        Right.AsSpan(at, count).CopyTo(right);
        left[count..].Clear();
        right[count..].Clear();
        return count;
    }

    private static void Add(ReadOnlySpan<float> from, float gain, Span<float> into)
    {
        // The two have the same length.
        var wideFrom = MemoryMarshal.Cast<float, Vector<float>>(from);
        var wideInto = MemoryMarshal.Cast<float, Vector<float>>(into);
        for (var i = 0; i < wideInto.Length; i++)
            wideInto[i] += wideFrom[i] * gain;
        for (var i = wideInto.Length * Vector<float>.Count; i < into.Length; i++)
            into[i] += from[i] * gain;
    }

    public void Scale(float gain)
    {
        for (var i = 0; i < Length; i++)
            (Left[i], Right[i]) = (Left[i] * gain, Right[i] * gain);
    }

    /// <summary>Lets the sound come in and go out so that its end and its start, laid over each other, are as loud as the rest.</summary>
    public void FadeBothEnds(int length, int fade)
    {
        for (var i = 0; i < fade; i++)
        {
            var (gain, end) = (MathF.Sin(MathF.PI / 2 * i / fade), length - 1 - i);
            (Left[i], Right[i]) = (Left[i] * gain, Right[i] * gain);
            (Left[end], Right[end]) = (Left[end] * gain, Right[end] * gain);
        }
        Left.AsSpan(length).Clear();
        Right.AsSpan(length).Clear();
    }

    /// <summary>Cuts off silence behind the last sound that can be heard, and fades what is left to nothing.</summary>
    public void Trim(float silence, int fade)
    {
        var end = Length;
        while (end > 1 && Math.Abs(Left[end - 1]) < silence && Math.Abs(Right[end - 1]) < silence)
            end--;
        (Left, Right) = (Left[..end], Right[..end]);
        for (var i = 0; i < Math.Min(fade, end); i++)
        {
            Left[end - 1 - i] *= (float)i / fade;
            Right[end - 1 - i] *= (float)i / fade;
        }
    }

    public static short[] ToSamples(float[] channel)
    {
        var samples = GC.AllocateUninitializedArray<short>(channel.Length);
        var i = 0;
        for (; i <= channel.Length - 2 * Lanes.Count; i += 2 * Lanes.Count)
            Vector256.NarrowWithSaturation(Whole(Vector256.Create(channel, i)), Whole(Vector256.Create(channel, i + Lanes.Count))).CopyTo(samples, i);
        for (; i < channel.Length; i++)
            samples[i] = Vector256.NarrowWithSaturation(Whole(Vector256.Create(channel[i])), default)[0];
        return samples;

        static Vector256<int> Whole(Lanes sample) => Vector256.ConvertToInt32(Vector256.Round(sample * short.MaxValue));
    }
}
