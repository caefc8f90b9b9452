namespace VornEngine;

/// <summary>Chance for whatever only one player sees: effects, sounds, shuffled hints. The rules never draw from it. Main thread only.</summary>
public static class SharedRandom
{
    private static CSeededRandom random = new();

    /// <summary>A number from 0 to 1, both included.</summary>
    public static float Value => (float)(random.Next() * (1.0 / (int.MaxValue - 1)));

    /// <summary>Starts a sequence that can be repeated.</summary>
    public static void Seed(int seed) => random = new CSeededRandom(seed);

    /// <summary>A whole number, without the upper bound. Equal bounds give that number.</summary>
    public static int Range(int min, int max) => random.Next(min, max);

    /// <summary>A number between both bounds, which are included.</summary>
    public static float Range(float min, float max) => min + (max - min) * Value;
}
