namespace Engine;

/// <summary>
/// Counts how often the left mouse button went down, as the system has it. The window library only tells whether it is
/// down right now, so it misses a tap on a touchpad that begins and ends between two looks.
/// </summary>
internal abstract class PressCounter
{
    /// <summary>Null where the system gives no such count.</summary>
    public static PressCounter? Open() => OperatingSystem.IsWindows() ? new WindowsPressCounter() : OperatingSystem.IsLinux() ? LinuxPressCounter.TryOpen() : null;

    /// <summary>Presses since the last call, wherever the pointer was.</summary>
    public abstract int Take();
}
