namespace ContentBuilder;

/// <summary>Gives the raw sound of one side of a note, before filter and envelope.</summary>
internal abstract class SoundSource
{
    /// <param name="step">The frequency as a share of the sample rate.</param>
    public abstract float Next(float step);
}

/// <summary>A sine that turns a pointer by the same angle again and again, which is much faster than asking for each sine.</summary>
internal struct Rotor(float phase)
{
    private float x = MathF.Cos(2 * MathF.PI * phase), y = MathF.Sin(2 * MathF.PI * phase);
    private float turnX, turnY, turnStep = -1;

    /// <param name="loss">What is left of it for the next sample.</param>
    public float Next(float step, float loss = 1)
    {
        if (step != turnStep)
        {
            turnStep = step;
            (turnX, turnY) = (loss * MathF.Cos(2 * MathF.PI * step), loss * MathF.Sin(2 * MathF.PI * step));
        }
        var sample = y;
        (x, y) = (x * turnX - y * turnY, x * turnY + y * turnX);
        return sample;
    }
}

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

/// <summary>Hiss that gets softer towards the top, as wind and breath do.</summary>
internal sealed class NoiseSource(Random chance) : SoundSource
{
    private uint state = (uint)chance.Next() | 1;
    private float slow, middle, fast;

    public override float Next(float step)
    {
        state ^= state << 13;
        state ^= state >> 17;
        state ^= state << 5;
        var white = (int)state / 2147483648f;
        slow = 0.997f * slow + 0.035f * white;
        middle = 0.963f * middle + 0.1f * white;
        fast = 0.57f * fast + 0.35f * white;
        return slow + middle + fast + 0.12f * white;
    }
}

/// <summary>A plucked string: a pluck runs back and forth and loses its sharpness on the way.</summary>
internal sealed class StringSource : SoundSource
{
    private readonly float[] line;
    private readonly float between;
    private readonly float loss;
    private readonly float softness;
    private int at;
    private float last, lastIn, lastOut;

    /// <param name="fade">Seconds until it cannot be heard any more.</param>
    /// <param name="softness">From 0, a bright wire, to 1, gut.</param>
    public StringSource(float frequency, float fade, float softness, Random chance)
    {
        this.softness = 0.5f * softness;
        var period = StereoSound.Rate / frequency - this.softness;
        var length = Math.Max(2, (int)(period - 0.2f));
        var rest = period - length;
        between = (1 - rest) / (1 + rest);
        loss = MathF.Pow(0.001f, 1 / (frequency * fade));

        // The finger takes a fifth of the string along and is not sharp itself.
        line = new float[length];
        var soft = new StateFilter(FilterKind.Low);
        soft.SetCut(Math.Min(9000, frequency * (14 - 9 * softness)));
        var pluck = Enumerable.Range(0, 2 * length).Select(_ => soft.Next(chance.NextSingle() * 2 - 1)).Skip(length).ToArray();
        for (var i = 0; i < length; i++)
            line[i] = pluck[i] - pluck[(i + length / 5) % length];
        var mean = line.Average();
        var loudest = line.Max(sample => Math.Abs(sample - mean));
        for (var i = 0; i < length; i++)
            line[i] = (line[i] - mean) / loudest;
    }

    public override float Next(float step)
    {
        var sample = line[at];
        var softened = (sample * (1 - softness) + last * softness) * loss;
        last = sample;
        // An allpass delays by the part of a sample that the line cannot.
        var delayed = between * softened + lastIn - between * lastOut;
        (lastIn, lastOut) = (softened, delayed);
        line[at] = delayed;
        at = at + 1 == line.Length ? 0 : at + 1;
        return sample;
    }
}

/// <summary>Something that was struck: bars, bells, glass, skins. Each of its tones fades for itself, high ones first.</summary>
internal sealed class StruckSource : SoundSource
{
    private readonly (float Ratio, float Gain, float Loss)[] tones;
    private readonly Rotor[] rotors;

    /// <param name="ratios">Of its tones to the note.</param>
    public StruckSource(float[] ratios, float fade, float brightness, Random chance)
    {
        var loudness = ratios.Sum(ratio => MathF.Pow(ratio, -1 / brightness));
        tones = [.. ratios.Select(ratio => (ratio * (1 + 0.002f * (chance.NextSingle() - 0.5f)), MathF.Pow(ratio, -1 / brightness) / loudness,
            MathF.Pow(0.001f, MathF.Pow(ratio, 0.7f) / (fade * StereoSound.Rate))))];
        rotors = [.. ratios.Select(_ => new Rotor(0))];
    }

    public override float Next(float step)
    {
        var sum = 0f;
        for (var i = 0; i < tones.Length; i++)
        {
            var (ratio, gain, loss) = tones[i];
            if (ratio * step < 0.45f)
                sum += gain * rotors[i].Next(ratio * step, loss);
        }
        return sum;
    }
}

/// <summary>Single clicks at random moments: embers, drops, sparks.</summary>
internal sealed class CrackleSource(float perSecond, Random chance) : SoundSource
{
    private float click;

    public override float Next(float step)
    {
        if (chance.NextSingle() * StereoSound.Rate < perSecond)
            click = (chance.NextSingle() * 2 - 1) * (0.3f + 0.7f * chance.NextSingle());
        click *= 0.9f;
        return click;
    }
}
