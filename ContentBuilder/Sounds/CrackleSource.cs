/*
 * Gives each sample a chance of perSecond / Rate to start a click of random sign and strength,
 * which then shrinks by a tenth per sample.
 */
namespace ContentBuilder;

/// <summary>Single clicks at random moments: embers, drops, sparks.</summary>
internal sealed class CrackleSource(float perSecond, Random chance) : SoundSource
{
    /// <summary>
    /// Kept between calls, so a click fades on across blocks.
    /// </summary>
    private float click;

    public override void Fill(Span<float> samples, float step)
    {
        foreach (ref var sample in samples)
        {
            if (chance.NextSingle() * StereoSound.Rate < perSecond)
                click = (chance.NextSingle() * 2 - 1) * (0.3f + 0.7f * chance.NextSingle());
            click *= 0.9f;
            sample = click;
        }
    }
}
