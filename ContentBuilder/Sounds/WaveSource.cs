using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;

namespace ContentBuilder;

internal enum WaveShape
{
    Sine,
    Triangle,
    Saw,
    Square,
}

/// <summary>One or several waves side by side, a little out of tune.</summary>
internal sealed class WaveSource : SoundSource
{
    private readonly WaveShape shape;
    private readonly float[] phases;
    private readonly float[] tunings;
    private readonly float gain;

    /// <param name="detune">In hundredths of a half tone, between the lowest and the highest.</param>
    public WaveSource(WaveShape shape, int voices, float detune, Random chance)
    {
        this.shape = shape;
        phases = [.. Enumerable.Range(0, voices).Select(_ => voices == 1 ? 0 : chance.NextSingle())];
        tunings = [.. Enumerable.Range(0, voices).Select(i => voices == 1 ? 1 : MathF.Pow(2, detune * ((float)i / (voices - 1) - 0.5f + (chance.NextSingle() - 0.5f) / voices) / 1200))];
        gain = 1 / MathF.Sqrt(voices);
    }

    public override void Fill(Span<float> samples, float step)
    {
        samples.Clear();
        for (var voice = 0; voice < phases.Length; voice++)
        {
            var own = step * tunings[voice];
            for (var i = 0; i < samples.Length; i += Lanes.Count)
                (Vector256.Create(samples[i..]) + gain * Wave(phases[voice] + own * (LaneOperators.Numbers + i), own)).CopyTo(samples[i..]);
            phases[voice] = (phases[voice] + own * samples.Length) % 1;
        }
    }

    /// <summary>The sine of as many turns, exact to a millionth.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    public static Lanes Sine(Lanes turns)
    {
        // Folded to the quarter turn before and behind zero.
        var turn = Vector256.Abs(Share(turns + 0.75f) - 0.5f) - 0.25f;
        var square = turn * turn;
        return turn * (6.2831642f + square * (-41.337173f + square * (81.341944f + square * -71.005944f)));
    }

    private Lanes Wave(Lanes turns, float step)
    {
        var phase = Share(turns);
        return shape switch
        {
            WaveShape.Sine => Sine(turns),
            WaveShape.Triangle => 1 - 4 * Vector256.Abs(phase - 0.5f),
            WaveShape.Saw => 2 * phase - 1 - Smooth(phase, step),
            _ => Vector256.ConditionalSelect(phase < 0.5f, Lanes.One, -Lanes.One) + Smooth(phase, step) - Smooth(Share(phase + 0.5f), step),
        };
    }

    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Lanes Share(Lanes turns) => turns - Vector256.Floor(turns);

    /// <summary>Rounds off a jump, which would ring far above the note: to both sides of it, as far as one step.</summary>
    private static Lanes Smooth(Lanes phase, float step)
    {
        var behind = 1 - Vector256.Min(phase * (1 / step), Lanes.One);
        var before = 1 - Vector256.Min((1 - phase) * (1 / step), Lanes.One);
        return before * before - behind * behind;
    }
}
