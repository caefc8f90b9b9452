using Engine;

namespace ContentBuilder;

/// <param name="Length">How long it is held, in seconds. What rings by itself rings on.</param>
/// <param name="Force">From 0 to 1: soft notes are duller as well.</param>
internal readonly record struct Note(float Frequency, float Length, float Force, int Seed);

/// <summary>
/// A part of an instrument. Its kind is what gives the raw sound:
/// <c>wave</c> (shape, voices, detune), <c>noise</c>, <c>string</c> (fade, soft), <c>struck</c> (tones, fade, bright) and <c>crackle</c> (rate).
/// Everything else works on all of them.
/// </summary>
internal sealed class Layer
{
    private const int ControlStep = 32;
    private const float Inaudible = 6.9f;    // a thousandth, as a power of e

    private readonly Func<float, Random, SoundSource> makeSource;
    private readonly float gain, attack, decay, sustain, release, start, ratio, pitch, bendTime, vibratoRate, vibratoDepth, tremoloRate, tremoloDepth, drive, width, sharpness;
    private readonly Glide bend, low, high, band, bright;

    public Layer(ContentElement recipe)
    {
        makeSource = SourceOf(recipe, out var fade);
        gain = Decibels.ToGain(recipe.Number("gain", 0));
        start = recipe.Number("start", 0);
        attack = recipe.Number("attack", 0.002f);
        decay = recipe.Number("decay", fade ?? 0.5f);
        sustain = recipe.Number("sustain", fade != null ? 1 : 0);
        release = recipe.Number("release", 0.1f);
        ratio = recipe.Number("ratio", 1);
        pitch = recipe.Number("pitch", 0);
        bend = new Glide(recipe.Keys("bend", 1));
        bendTime = recipe.Number("bendTime", 0);
        (vibratoRate, vibratoDepth) = Pair(recipe, "vibrato");
        (tremoloRate, tremoloDepth) = Pair(recipe, "tremolo");
        low = new Glide(recipe.Keys("low"));
        high = new Glide(recipe.Keys("high"));
        band = new Glide(recipe.Keys("band"));
        bright = new Glide(recipe.Keys("bright"));
        sharpness = recipe.Number("sharpness", 0.7f);
        drive = recipe.Number("drive", 0);
        width = recipe.Number("width", 0);
        Rings = fade != null;
        Life = fade ?? attack + decay;
    }

    /// <summary>Fades by itself and does not care how long the note is held.</summary>
    private bool Rings { get; }

    private float Life { get; }

    public float LengthOf(Note note) => start + (Rings || sustain == 0 ? Life : note.Length + release);

    public void Play(Note note, StereoSound into)
    {
        var left = new float[StereoSound.Frames(LengthOf(note) - start)];
        Fill(left, note, note.Seed);
        var right = left;
        if (width > 0)
        {
            right = new float[left.Length];
            Fill(right, note, note.Seed + 1);
        }

        var (own, other) = (1 - width / 2, width / 2);
        var first = StereoSound.Frames(start);
        for (var i = 0; i < left.Length && first + i < into.Length; i++)
        {
            into.Left[first + i] += left[i] * own + right[i] * other;
            into.Right[first + i] += right[i] * own + left[i] * other;
        }
    }

    private void Fill(float[] samples, Note note, int seed)
    {
        var chance = new Random(seed);
        var frequency = (pitch > 0 ? pitch : note.Frequency) * ratio;
        var source = makeSource(frequency, chance);
        var filters = new Filters(this);
        var tremoloPhase = chance.NextSingle();
        var force = gain * note.Force;
        var envelope = new Envelope(attack, Rings ? 0 : decay, sustain, Rings || sustain == 0 ? samples.Length : StereoSound.Frames(note.Length), release);

        var step = 0f;
        var swell = 1f;
        for (var i = 0; i < samples.Length; i++)
        {
            if (i % ControlStep == 0)
            {
                var time = (float)i / StereoSound.Rate;
                var share = (float)i / samples.Length;
                // A player finds the note first and lets it sing then.
                var vibrato = vibratoDepth == 0 ? 1 : MathF.Pow(2, vibratoDepth / 1200 * MathF.Min(1, time / 0.4f) * MathF.Sin(2 * MathF.PI * vibratoRate * time));
                step = frequency * bend.At(bendTime > 0 ? time / bendTime : share) * vibrato / StereoSound.Rate;
                swell = 1 - tremoloDepth * (0.5f + 0.5f * MathF.Sin(2 * MathF.PI * (tremoloRate * time + tremoloPhase)));
                filters.SetCuts(share, step, note.Force);
            }

            var sample = source.Next(step);
            if (drive > 0)
                sample = MathF.Tanh(sample * (1 + drive)) / MathF.Tanh(1 + drive);
            samples[i] = filters.Next(sample) * envelope.Next() * swell * force;
        }

        for (var i = 0; i < Math.Min(samples.Length, ControlStep * 8); i++)
            samples[^(i + 1)] *= i / (ControlStep * 8f);
    }

    private static (float Rate, float Depth) Pair(ContentElement recipe, string name) => recipe.Numbers(name, 0, 0) is [var rate, var depth] ? (rate, depth) : (0, 0);

    /// <param name="fade">Set for what rings by itself.</param>
    private static Func<float, Random, SoundSource> SourceOf(ContentElement recipe, out float? fade)
    {
        fade = null;
        switch (recipe.Kind)
        {
            case "wave":
                var shape = recipe.Choice("shape", WaveShape.Sine);
                var (voices, detune) = (recipe.Whole("voices", 1), recipe.Number("detune", 12));
                return (_, chance) => new WaveSource(shape, voices, detune, chance);
            case "noise":
                return (_, chance) => new NoiseSource(chance);
            case "string":
                var (ringing, softness) = (recipe.Number("fade", 2), recipe.Number("soft", 0.6f));
                fade = ringing;
                return (frequency, chance) => new StringSource(frequency, ringing, softness, chance);
            case "struck":
                var tones = recipe.Numbers("tones", 1);
                var (sounding, brightness) = (recipe.Number("fade", 1), recipe.Number("hard", 1));
                fade = sounding;
                return (_, chance) => new StruckSource(tones, sounding, brightness, chance);
            case "crackle":
                var rate = recipe.Number("rate", 20);
                return (_, chance) => new CrackleSource(rate, chance);
            default:
                recipe.Fault($"'{recipe.Kind}' makes no sound; wave, noise, string, struck and crackle do");
                return (_, chance) => new NoiseSource(chance);
        }
    }

    /// <summary>Those that the recipe names, one behind the other.</summary>
    private readonly struct Filters(Layer layer)
    {
        private readonly StateFilter? low = layer.low.Any ? new StateFilter(FilterKind.Low, layer.sharpness) : null;
        private readonly StateFilter? high = layer.high.Any ? new StateFilter(FilterKind.High, layer.sharpness) : null;
        private readonly StateFilter? band = layer.band.Any ? new StateFilter(FilterKind.Band, layer.sharpness) : null;
        private readonly StateFilter? bright = layer.bright.Any ? new StateFilter(FilterKind.Low, layer.sharpness) : null;

        /// <param name="share">How much of the note has passed.</param>
        /// <param name="step">The frequency as a share of the sample rate; brightness is a multiple of it.</param>
        public void SetCuts(float share, float step, float force)
        {
            low?.SetCut(layer.low.At(share));
            high?.SetCut(layer.high.At(share));
            band?.SetCut(layer.band.At(share));
            bright?.SetCut(layer.bright.At(share) * step * StereoSound.Rate * (0.5f + 0.5f * force));
        }

        public float Next(float sample)
        {
            sample = low?.Next(sample) ?? sample;
            sample = high?.Next(sample) ?? sample;
            sample = band?.Next(sample) ?? sample;
            return bright?.Next(sample) ?? sample;
        }
    }

    /// <summary>How loud a note is from its start to its end.</summary>
    private struct Envelope(float attack, float decay, float sustain, int held, float release)
    {
        private readonly int attackFrames = Math.Max(1, StereoSound.Frames(attack));
        private readonly float decayStep = decay > 0 ? MathF.Exp(-Inaudible / (decay * StereoSound.Rate)) : 1;
        private readonly float releaseStep = MathF.Exp(-Inaudible / (Math.Max(release, 0.005f) * StereoSound.Rate));
        private float falling = 1, leaving = 1;
        private int at;

        public float Next()
        {
            var level = sustain + (1 - sustain) * falling;
            if (at < attackFrames)
                level *= MathF.Sin(MathF.PI / 2 * at / attackFrames);
            else
                falling *= decayStep;
            if (at > held)
                leaving *= releaseStep;
            at++;
            return level * leaving;
        }
    }
}
