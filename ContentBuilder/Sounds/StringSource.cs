namespace ContentBuilder;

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
        var pluck = new float[length];
        foreach (ref var sample in pluck.AsSpan())
            sample = chance.NextSingle() * 2 - 1;
        soft.Run(pluck, pluck);
        for (var i = 0; i < length; i++)
            line[i] = pluck[i] - pluck[(i + length / 5) % length];
        var mean = line.Average();
        var loudest = line.Max(sample => Math.Abs(sample - mean));
        for (var i = 0; i < length; i++)
            line[i] = (line[i] - mean) / loudest;
    }

    public override void Fill(Span<float> samples, float step)
    {
        var (last, lastIn, lastOut) = (this.last, this.lastIn, this.lastOut);
        foreach (ref var sample in samples)
        {
            sample = line[at];
            var softened = (sample * (1 - softness) + last * softness) * loss;
            last = sample;
            // An allpass delays by the part of a sample that the line cannot.
            lastOut = between * softened + lastIn - between * lastOut;
            lastIn = softened;
            line[at] = lastOut;
            at = at + 1 == line.Length ? 0 : at + 1;
        }
        (this.last, this.lastIn, this.lastOut) = (last, lastIn, lastOut);
    }
}
