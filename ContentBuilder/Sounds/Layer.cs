/*
 * Makes one layer of an instrument's note and adds it to a sound that the instrument has sized
 * with LengthOf. Play works in blocks of 32 samples: a Side fills them from its source, the
 * filters run over them, then the envelope and gains shape them. Pitch and filters hold still
 * within a block, while the envelope moves on frame by frame. Sources and filters are built anew
 * for each note, so Play only reads the layer's fields, and the note's seed fixes the random
 * draws.
 */
using System.Runtime.Intrinsics;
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
    /// <summary>Samples that share pitch and filters.</summary>
    private const int ControlStep = 32;

    /// <summary>
    /// A factory, because sources carry state from block to block and can't be shared between notes
    /// or sides.
    /// </summary>
    private readonly Func<float, Random, SoundSource> makeSource;
    /// <summary>
    /// Gain is already a factor, not decibels. Attack, decay, release, start and bendTime are in
    /// seconds, pitch is in hertz and vibratoDepth in cents.
    /// </summary>
    private readonly float gain, attack, decay, sustain, release, start, ratio, pitch, bendTime, vibratoRate, vibratoDepth, tremoloRate, tremoloDepth, drive, width, sharpness;
    private readonly Glide bend;
    private readonly List<Cut> cuts;

    public Layer(ContentElement recipe)
    {
        // Must come first: the fade it sets for string and struck decides the defaults of decay
        // and sustain, and later Rings and Life.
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
        cuts = [new(FilterKind.Low, new(recipe.Keys("low"))), new(FilterKind.High, new(recipe.Keys("high"))), new(FilterKind.Band, new(recipe.Keys("band"))),
            new(FilterKind.Low, new(recipe.Keys("bright")), FollowsNote: true)];
        // Glide.At reads the first key when there are too few to glide, so a cut without keys
        // would fail there. The rest run in the order listed.
        cuts.RemoveAll(cut => !cut.Glide.Any);
        sharpness = recipe.Number("sharpness", 0.7f);
        drive = recipe.Number("drive", 0);
        width = recipe.Number("width", 0);
        Rings = fade != null;
        Life = fade ?? attack + decay;
    }

    /// <summary>Sounds for as long as the note is held. Other layers fade by themselves.</summary>
    public bool IsHeld => !Rings && sustain > 0;

    private bool Rings { get; }

    private float Life { get; }

    /// <summary>
    /// With start 0.1, release 0.1 and a note of 0.5 s, a held layer takes 0.7 s; one that fades by
    /// itself ignores the note's length.
    /// </summary>
    public float LengthOf(Note note) => start + (IsHeld ? note.Length + release : Life);

    public void Play(Note note, StereoSound into)
    {
        var first = StereoSound.Frames(start);
        var length = StereoSound.Frames(LengthOf(note) - start);
        // A fixed pitch replaces that of the note, but ratio still applies to it.
        var frequency = (pitch > 0 ? pitch : note.Frequency) * ratio;
        var envelope = new Envelope(this, IsHeld ? StereoSound.Frames(note.Length) : length, length);
        var leftSide = new Side(this, frequency, note.Seed);
        // The next seed gives the right side its own random draws. It can't meet another variant,
        // because Instrument spaces seeds by 100.
        var rightSide = width > 0 ? new Side(this, frequency, note.Seed + 1) : leftSide;
        var filters = cuts.ConvertAll(cut => new StateFilter(cut.Kind, sharpness));

        Span<float> left = stackalloc float[ControlStep], right = stackalloc float[ControlStep];
        for (var at = 0; at < length; at += ControlStep)
        {
            var time = (float)at / StereoSound.Rate;
            var share = (float)at / length;
            // With bendTime the bend runs in seconds and then stays at its last key, since Glide
            // clamps; without it, it spreads over the whole layer.
            var current = frequency * bend.At(bendTime > 0 ? time / bendTime : share) * VibratoAt(time);
            leftSide.Fill(left, current);
            // A shared side is copied, not filled again, because a second Fill would move its
            // source on and give the next samples.
            if (rightSide != leftSide)
                rightSide.Fill(right, current);
            else
                left.CopyTo(right);

            for (var i = 0; i < filters.Count; i++)
            {
                // A bright key of 4 on a 440 Hz note at force 0.5 cuts at 4 * 440 * 0.75 = 1320
                // Hz, so soft notes are duller.
                filters[i].SetCut(cuts[i].Glide.At(share) * (cuts[i].FollowsNote ? current * (0.5f + 0.5f * note.Force) : 1));
                filters[i].Run(left, right);
            }

            var (leftGain, rightGain) = (leftSide.SwellAt(time) * gain * note.Force, rightSide.SwellAt(time) * gain * note.Force);
            // ControlStep must stay a multiple of Lanes.Count, or the last slice would be too
            // short to load.
            for (var i = 0; i < ControlStep; i += Lanes.Count)
            {
                var loudness = envelope.At(at + i);
                // Both sides are read before either is written, since each result mixes in the
                // other.
                Lanes own = Vector256.Create(left[i..]) * loudness * leftGain, other = Vector256.Create(right[i..]) * loudness * rightGain;
                (own + (other - own) * (width / 2)).CopyTo(left[i..]);
                (other + (own - other) * (width / 2)).CopyTo(right[i..]);
            }
            // The last block may run past length, but the envelope is zero there.
            into.Add(left, right, first + at);
        }
    }

    /// <summary>A player finds the note first and lets it sing then.</summary>
    private float VibratoAt(float time) =>
        vibratoDepth == 0 ? 1 : MathF.Pow(2, vibratoDepth / 1200 * MathF.Min(1, time / 0.4f) * MathF.Sin(2 * MathF.PI * vibratoRate * time));

    /// <summary>
    /// Anything but exactly two numbers turns the effect off.
    /// </summary>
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
                // A string needs its frequency when it is built; the other sources are given none
                // here and get the pitch through Fill.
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
                // The fault is noted and noise stands in, so the layer can still be built and
                // played.
                recipe.Fault($"'{recipe.Kind}' makes no sound; wave, noise, string, struck and crackle do");
                return (_, chance) => new NoiseSource(chance);
        }
    }

    /// <param name="Glide">In hertz, or in multiples of the note.</param>
    private readonly record struct Cut(FilterKind Kind, Glide Glide, bool FollowsNote = false);

    /// <summary>Both sides of a wide layer sound alike, but are not the same.</summary>
    private sealed class Side
    {
        private readonly Layer layer;
        private readonly SoundSource source;
        private readonly float tremoloPhase;

        public Side(Layer layer, float frequency, int seed)
        {
            var chance = new Random(seed);
            this.layer = layer;
            source = layer.makeSource(frequency, chance);
            // Drawn from the same generator as the source, so the order of draws is part of what a
            // seed sounds like.
            tremoloPhase = chance.NextSingle();
        }

        public void Fill(Span<float> samples, float frequency)
        {
            source.Fill(samples, frequency / StereoSound.Rate);
            // Dividing by the second Tanh keeps full scale at 1 while quieter samples rise: at
            // drive 1, 0.5 becomes about 0.79.
            if (layer.drive > 0)
                foreach (ref var sample in samples)
                    sample = MathF.Tanh(sample * (1 + layer.drive)) / MathF.Tanh(1 + layer.drive);
        }

        /// <summary>
        /// Swings between 1 and 1 - depth, so tremolo only ever makes a layer quieter.
        /// </summary>
        public float SwellAt(float time) => 1 - layer.tremoloDepth * (0.5f + 0.5f * MathF.Sin(2 * MathF.PI * (layer.tremoloRate * time + tremoloPhase)));
    }

    /// <summary>How loud a note is from its start to its end.</summary>
    /// <param name="held">Frames until it is let go.</param>
    private readonly struct Envelope(Layer layer, int held, int length)
    {
        private const int EndFade = 256;

        /// <summary>
        /// At least one frame, because At divides by it.
        /// </summary>
        private readonly int attack = Math.Max(1, StereoSound.Frames(layer.attack));
        /// <summary>
        /// At 1 the decay is skipped: ringing sources fade by themselves, and a decay of 0 would
        /// make the rate below infinite.
        /// </summary>
        private readonly float sustain = layer.Rings || layer.decay <= 0 ? 1 : layer.sustain;
        /// <summary>
        /// Per frame, so that after decay seconds the falling part is down to a thousandth.
        /// </summary>
        private readonly float decay = Decibels.Inaudible / (layer.decay * StereoSound.Rate);
        private readonly float release = Decibels.Inaudible / (Math.Max(layer.release, 0.005f) * StereoSound.Rate);

        /// <summary>For eight frames from this one on.</summary>
        public Lanes At(int first)
        {
            var frame = LaneOperators.Numbers + first;
            var level = sustain < 1 ? sustain + (1 - sustain) * Fall(frame - attack, decay) : Lanes.One;
            // Rises along a quarter of a sine. Min holds lanes that are already past the attack at
            // 1.
            if (first < attack)
                level *= WaveSource.Sine(Vector256.Min(frame * (1f / attack), Lanes.One) * 0.25f);
            // Multiplies whatever level was reached, so a note let go during its attack fades from
            // there without a jump.
            if (first + Lanes.Count > held)
                level *= Fall(frame - held, release);
            // A straight line down to exactly 0 on the last frame, so the sound doesn't end in a
            // click.
            if (first + Lanes.Count > length - EndFade)
                level *= Vector256.Max(length - 1 - frame, Lanes.Zero) * (1f / EndFade);
            return level;
        }

        /// <summary>
        /// Frames before the fall starts count as 0 and give 1, so a group of eight may straddle
        /// the start.
        /// </summary>
        private static Lanes Fall(Lanes frames, float rate) => Vector256.Exp(Vector256.Max(frames, Lanes.Zero) * -rate);
    }
}
