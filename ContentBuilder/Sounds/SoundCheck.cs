/*
 * Checks a finished sound against limits and reports each breach as a fault of its recipe. Find
 * first tests length and, for loops, the seam, straight from the samples. Then it takes one
 * spectrum and judges two bands by their share of the energy up to 20 kHz, so loudness does not
 * matter there.
 */
using Engine;

namespace ContentBuilder;

/// <summary>Finds what would be unpleasant to hear, so that nobody has to listen to every sound after each change.</summary>
internal static class SoundCheck
{
    private const float LongestEffect = 5;
    private const float ShortestLoop = 5;
    private const float RoughestSeam = 4;
    private const int Around = 2000;

    public static void Find(StereoSound sound, ContentElement recipe)
    {
        var seconds = (float)sound.Length / StereoSound.Rate;
        if (!sound.Loops && seconds is < 0.03f or > LongestEffect)
            Tell($"lasts {seconds:0.00} s; an effect has 0.03 to {LongestEffect}");
        if (sound.Loops && seconds < ShortestLoop)
            Tell($"comes again after {seconds:0.00} s, which is tiring");

        // Both sides add up: steps of 2.5 and 1.6 times the usual make 4.1, which is too much.
        if (sound.Loops && Seam(sound.Left) + Seam(sound.Right) > RoughestSeam)
            Tell("clicks where its end meets its start");

        var spectrum = Spectrum.Of(sound);
        var all = Spectrum.Between(spectrum, 0, 20000);
        // Leaving here keeps the shares below from dividing by zero.
        if (all == 0)
        {
            Tell("is silent");
            return;
        }
        var sharp = Spectrum.Between(spectrum, 2500, 6000) / all;
        if (sharp > 0.25)
            Tell($"is piercing: {sharp:P0} of it lie between 2.5 and 6 kHz");
        var hiss = Spectrum.Between(spectrum, 8000, 20000) / all;
        if (hiss > 0.08)
            Tell($"hisses: {hiss:P0} of it lie above 8 kHz");

        void Tell(string text) => recipe.Fault($"{recipe.Text("name")} {text}");
    }

    /// <summary>The step from the last sample to the first, compared with the largest one near it.</summary>
    private static float Seam(float[] samples)
    {
        // Starts above zero, so that a flat stretch cannot cause a division by zero.
        var usual = 1e-4f;
        for (var i = 1; i < Around; i++)
            usual = Math.Max(usual, Math.Max(Math.Abs(samples[i] - samples[i - 1]), Math.Abs(samples[^i] - samples[^(i + 1)])));
        return Math.Abs(samples[0] - samples[^1]) / usual;
    }
}
