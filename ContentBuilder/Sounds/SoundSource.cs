namespace ContentBuilder;

/// <summary>Gives the raw sound of one side of a note, before filter and envelope.</summary>
internal abstract class SoundSource
{
    /// <param name="step">The frequency as a share of the sample rate.</param>
    public abstract float Next(float step);
}
