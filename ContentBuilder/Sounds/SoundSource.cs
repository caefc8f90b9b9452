namespace ContentBuilder;

/// <summary>Gives the raw sound of one side of a note, before filter and envelope.</summary>
internal abstract class SoundSource
{
    /// <summary>Goes on with the sound.</summary>
    /// <param name="samples">As many as have the same pitch; a multiple of eight.</param>
    /// <param name="step">The frequency as a share of the sample rate.</param>
    public abstract void Fill(Span<float> samples, float step);
}
