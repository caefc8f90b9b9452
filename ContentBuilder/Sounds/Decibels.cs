namespace ContentBuilder;

internal static class Decibels
{
    /// <summary>How far a sound falls until nobody hears it: to a thousandth, as a power of e.</summary>
    public const float Inaudible = 6.908f;

    public static float ToGain(float decibels) => MathF.Pow(10, decibels / 20);

    public static float Of(double gain) => (float)(20 * Math.Log10(Math.Max(gain, 1e-9)));
}
