using System.Numerics;

namespace ContentBuilder;

internal enum FilterKind
{
    Low,
    High,
    Band,
}

/// <summary>Lets low, high or middle sounds through, on both sides at once. Its cut may move while it runs.</summary>
internal sealed class StateFilter(FilterKind kind, float sharpness = 0.7f)
{
    private readonly float damping = 1 / sharpness;
    private float frequency, cut, share;
    private Vector2 band, low;

    /// <summary>In hertz.</summary>
    public void SetCut(float frequency)
    {
        if (frequency == this.frequency)
            return;

        this.frequency = frequency;
        cut = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, StereoSound.Rate * 0.45f) / StereoSound.Rate);
        share = 1 / (1 + cut * (cut + damping));
    }

    /// <summary>Goes on with the sound, in place.</summary>
    public void Run(Span<float> left, Span<float> right)
    {
        // Each sample waits for the one before it. So what it needs from there goes through as few steps as possible.
        var (band, low) = (this.band, this.low);
        var push = 2 * cut * share;
        var resistance = push * (damping + cut);
        for (var i = 0; i < left.Length; i++)
        {
            var rise = push * new Vector2(left[i], right[i]) - resistance * band - push * low;
            var (nextBand, nextLow) = (band + rise, low + 2 * cut * band + cut * rise);
            var heard = kind switch
            {
                FilterKind.Low => (low + nextLow) * 0.5f,
                FilterKind.High => rise * (0.5f / cut),
                _ => (band + nextBand) * (0.5f * damping),
            };
            (left[i], right[i]) = (heard.X, heard.Y);
            (band, low) = (nextBand, nextLow);
        }
        (this.band, this.low) = (band, low);
    }
}
