using System.Numerics;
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

    private static void Add(ReadOnlySpan<float> from, float gain, Span<float> into)
    {
        var i = 0;
        for (; i <= from.Length - Vector<float>.Count; i += Vector<float>.Count)
            (new Vector<float>(into[i..]) + new Vector<float>(from[i..]) * gain).CopyTo(into[i..]);
        for (; i < from.Length; i++)
            into[i] += from[i] * gain;
    }

    public void Scale(float gain)
    {
        for (var i = 0; i < Length; i++)
            (Left[i], Right[i]) = (Left[i] * gain, Right[i] * gain);
    }

    /// <summary>A copy that comes in and goes out so that end and start, laid over each other, are as loud as the rest.</summary>
    public StereoSound Between(int length, int fade)
    {
        var faded = new StereoSound(length + fade);
        for (var i = 0; i < faded.Length; i++)
        {
            var gain = MathF.Sin(MathF.PI / 2 * Math.Min(1, Math.Min(i, faded.Length - 1 - i) / (float)fade));
            (faded.Left[i], faded.Right[i]) = (Left[i] * gain, Right[i] * gain);
        }
        return faded;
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

    public static short[] ToSamples(float[] channel) => Array.ConvertAll(channel, sample => (short)Math.Clamp(MathF.Round(sample * short.MaxValue), short.MinValue, short.MaxValue));
}
