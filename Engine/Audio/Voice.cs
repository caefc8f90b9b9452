namespace Engine;

/// <summary>One playing sound. The main thread sets its values, the thread of the sound card reads them.</summary>
internal sealed class Voice
{
    /// <summary>Changes of loudness take this long, so that they do not click.</summary>
    private const float RampSeconds = 0.005f;

    private readonly SoundDecoder decoder;
    private readonly float rampStep;
    private readonly double frames;

    // Four samples around the place that sounds now, and how far it lies behind the second.
    private float left0, left1, left2, left3, right0, right1, right2, right3;
    private float between;
    private double played;
    private float leftGain, rightGain;
    private bool hasStarted;

    public Voice(AudioClip clip, bool loop)
    {
        decoder = new SoundDecoder(clip.TakeData(), clip.Channels, clip.Frames, loop);
        frames = loop ? double.PositiveInfinity : clip.Frames;
        rampStep = 1 / (RampSeconds * SoundMix.Rate);
        Speed = (float)clip.Rate / SoundMix.Rate;
        Advance();
        Advance();
    }

    /// <summary>Samples of the clip for each one of the output.</summary>
    public volatile float Speed;

    public volatile float Left;
    public volatile float Right;

    /// <summary>Fades out at once and ends.</summary>
    public volatile bool IsStopping;

    public volatile bool HasEnded;

    /// <summary>Adds its sound to the output, left and right in turn.</summary>
    public void Mix(Span<float> into)
    {
        var (speed, left, right) = (Speed, IsStopping ? 0 : Left, IsStopping ? 0 : Right);
        if (!hasStarted)
            (leftGain, rightGain, hasStarted) = (left, right, true);

        for (var i = 0; i < into.Length && !HasEnded; i += 2)
        {
            leftGain = Approach(leftGain, left);
            rightGain = Approach(rightGain, right);
            into[i] += leftGain * Between(left0, left1, left2, left3);
            into[i + 1] += rightGain * Between(right0, right1, right2, right3);
            Step(speed);
        }
        if (IsStopping && leftGain == 0 && rightGain == 0)
            HasEnded = true;
    }

    /// <summary>Goes on in silence.</summary>
    public void Skip(double outputFrames)
    {
        played += outputFrames * Speed;
        if (played >= frames || IsStopping)
            HasEnded = true;
    }

    private float Approach(float gain, float target) => gain < target ? Math.Min(gain + rampStep, target) : Math.Max(gain - rampStep, target);

    private void Step(float speed)
    {
        for (between += speed; between >= 1; between--)
            Advance();
        played += speed;
        if (played >= frames)
            HasEnded = true;
    }

    private void Advance()
    {
        decoder.Next(out var left, out var right);
        (left0, left1, left2, left3) = (left1, left2, left3, left);
        (right0, right1, right2, right3) = (right1, right2, right3, right);
    }

    /// <summary>The smooth curve through four samples, between the second and the third.</summary>
    private float Between(float a, float b, float c, float d)
    {
        if (between == 0)
            return b;

        var slope = (c - a) / 2;
        var nextSlope = (d - b) / 2;
        var bend = slope + nextSlope + 2 * (b - c);
        return ((bend * between + (3 * (c - b) - 2 * slope - nextSlope)) * between + slope) * between + b;
    }
}
