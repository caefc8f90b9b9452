/*
 * Adds up sines, one for each ratio, that fade exponentially from the moment of the strike. The
 * constructor fixes pitch, gain and fall of each tone; Fill then goes on from the phases and the
 * sample count that the last call left, so pieces must be asked for in order.
 */
using System.Runtime.Intrinsics;

namespace ContentBuilder;

/// <summary>Something that was struck: bars, bells, glass, skins. Each of its tones fades for itself, high ones first.</summary>
internal sealed class StruckSource : SoundSource
{
    private readonly (float Ratio, float Gain, float Fall)[] tones;
    private readonly float[] phases;
    private int at;

    /// <param name="ratios">Of its tones to the note.</param>
    public StruckSource(float[] ratios, float fade, float brightness, Random chance)
    {
        // Dividing by this sum makes the gains add up to 1: ratios 1 and 2 at brightness 1 get 2/3
        // and 1/3.
        var loudness = ratios.Sum(ratio => MathF.Pow(ratio, -1 / brightness));
        tones = [.. ratios.Select(ratio => (ratio * (1 + 0.002f * (chance.NextSingle() - 0.5f)), MathF.Pow(ratio, -1 / brightness) / loudness,
            Decibels.Inaudible * MathF.Pow(ratio, 0.7f) / (fade * StereoSound.Rate)))];
        phases = new float[ratios.Length];
    }

    public override void Fill(Span<float> samples, float step)
    {
        samples.Clear();
        for (var tone = 0; tone < tones.Length; tone++)
        {
            var (ratio, gain, fall) = tones[tone];
            // Tones close to half the sample rate or above it would fold back as false, lower
            // ones.
            if (ratio * step >= 0.45f)
                continue;

            for (var i = 0; i < samples.Length; i += Lanes.Count)
            {
                var number = LaneOperators.Numbers + i;
                var loudness = gain * Vector256.Exp((number + at) * -fall);
                (Vector256.Create(samples[i..]) + loudness * WaveSource.Sine(phases[tone] + ratio * step * number)).CopyTo(samples[i..]);
            }
            phases[tone] = (phases[tone] + ratio * step * samples.Length) % 1;
        }
        // Moves on only after the last tone, since they all fade by the same count.
        at += samples.Length;
    }
}
