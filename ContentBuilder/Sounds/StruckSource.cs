namespace ContentBuilder;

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
