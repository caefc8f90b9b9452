using VornEngine;

namespace Engine;

/// <summary>Tells the game when the system runs short of memory, once for each time that it happens.</summary>
internal static class MemoryWatch
{
    private const double SecondsBetweenLooks = 10;

    private static double nextLook;
    private static bool wasShort;

    static MemoryWatch() => StaticState.OnRestart(() => (nextLook, wasShort) = (0, false));

    /// <summary>In <see cref="Phase.Window"/>. A test raises the event itself.</summary>
    public static void Step()
    {
        if (Time.StepByHand != null || Time.RealNow < nextLook)
            return;

        nextLook = Time.RealNow + SecondsBetweenLooks;
        var memory = GC.GetGCMemoryInfo();
        var isShort = memory.MemoryLoadBytes > 0 && memory.MemoryLoadBytes >= memory.HighMemoryLoadThresholdBytes;
        if (isShort && !wasShort)
            App.LowMemory.Raise();
        wasShort = isShort;
    }
}
