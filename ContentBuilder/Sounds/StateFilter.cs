namespace ContentBuilder;

internal enum FilterKind
{
    Low,
    High,
    Band,
}

/// <summary>Lets low, high or middle sounds through. Its cut may move while it runs.</summary>
internal sealed class StateFilter(FilterKind kind, float sharpness = 0.7f)
{
    private readonly float damping = 1 / sharpness;
    private float cut, share, band, low;

    /// <summary>In hertz.</summary>
    public void SetCut(float frequency)
    {
        cut = MathF.Tan(MathF.PI * Math.Clamp(frequency, 10, StereoSound.Rate * 0.45f) / StereoSound.Rate);
        share = 1 / (1 + cut * (cut + damping));
    }

    public float Next(float sample)
    {
        var high = (sample - (damping + cut) * band - low) * share;
        var middle = band + cut * high;
        band = middle + cut * high;
        var deep = low + cut * middle;
        low = deep + cut * middle;
        return kind switch { FilterKind.Low => deep, FilterKind.High => high, _ => middle * damping };
    }
}
