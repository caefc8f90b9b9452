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
    private readonly Rotor[] rotors;
    private readonly float[] tunings;
    private readonly float gain;

    /// <param name="detune">In hundredths of a half tone, between the lowest and the highest.</param>
    public WaveSource(WaveShape shape, int voices, float detune, Random chance)
    {
        this.shape = shape;
        phases = [.. Enumerable.Range(0, voices).Select(_ => voices == 1 ? 0 : chance.NextSingle())];
        rotors = [.. phases.Select(phase => new Rotor(phase))];
        tunings = [.. Enumerable.Range(0, voices).Select(i => voices == 1 ? 1 : MathF.Pow(2, detune * ((float)i / (voices - 1) - 0.5f + (chance.NextSingle() - 0.5f) / voices) / 1200))];
        gain = 1 / MathF.Sqrt(voices);
    }

    public override float Next(float step)
    {
        var sum = 0f;
        for (var i = 0; i < phases.Length; i++)
        {
            var own = step * tunings[i];
            if (shape == WaveShape.Sine)
            {
                sum += rotors[i].Next(own);
                continue;
            }

            var phase = phases[i];
            sum += shape switch
            {
                WaveShape.Triangle => 1 - 4 * Math.Abs(phase - 0.5f),
                WaveShape.Saw => 2 * phase - 1 - Smooth(phase, own),
                _ => (phase < 0.5f ? 1 : -1) + Smooth(phase, own) - Smooth((phase + 0.5f) % 1, own),
            };
            phase += own;
            phases[i] = phase - (int)phase;
        }
        return sum * gain;
    }

    /// <summary>Rounds off a jump, which would ring far above the note.</summary>
    private static float Smooth(float phase, float step)
    {
        if (phase < step)
            return -(1 - phase / step) * (1 - phase / step);
        if (phase > 1 - step)
            return (1 - (1 - phase) / step) * (1 - (1 - phase) / step);
        return 0;
    }
}
