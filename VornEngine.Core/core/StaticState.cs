namespace VornEngine;

/// <summary>
/// Classes that keep state for the whole program register how to clear it. A run of the engine calls <see cref="Restart"/>
/// at its start, so that one test never sees what another one left behind.
/// </summary>
public static class StaticState
{
    private static readonly List<Action> Clearers = [];

    /// <summary>Call it once per class, from its static constructor or a static field.</summary>
    public static void OnRestart(Action clear)
    {
        lock (Clearers)
            Clearers.Add(clear);
    }

    public static void Restart()
    {
        Action[] all;
        lock (Clearers)
            all = [.. Clearers];
        foreach (var clear in all)
            clear();
    }
}
