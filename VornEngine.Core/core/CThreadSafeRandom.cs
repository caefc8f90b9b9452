namespace VornEngine;

/// <summary>Numbers for any thread, where nobody needs to draw the same ones again.</summary>
public static class CThreadSafeRandom
{
    private static readonly CSeededRandom rng = new();

    public static int Next()
    {
        lock (rng)
            return rng.Next();
    }

    public static int Next(int max)
    {
        lock (rng)
            return rng.Next(max);
    }

    public static int Next(int min, int max)
    {
        lock (rng)
            return rng.Next(min, max);
    }

    public static double NextDouble()
    {
        lock (rng)
            return rng.NextDouble();
    }
}
