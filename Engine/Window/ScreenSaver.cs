using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Keeps the system from switching the screen off while nobody touches mouse or keyboard.</summary>
internal sealed partial class ScreenSaver
{
    /// <summary>Systems wait for a minute at least.</summary>
    private const double SecondsBetweenCalls = 30;

    private double nextCall;

    /// <summary>Makes the system count the idle time from zero again.</summary>
    public void HoldOff(double now)
    {
        if (now < nextCall)
            return;

        nextCall = now + SecondsBetweenCalls;
        if (OperatingSystem.IsWindows())
        {
            const uint systemIsNeeded = 1, screenIsNeeded = 2;
            _ = SetThreadExecutionState(systemIsNeeded | screenIsNeeded);
        }
        else if (OperatingSystem.IsLinux())
        {
            _ = XResetScreenSaver(LinuxScreen.Connection);
            _ = XFlush(LinuxScreen.Connection);
        }
    }

    [LibraryImport("kernel32.dll")]
    private static partial uint SetThreadExecutionState(uint needs);

    [LibraryImport("libX11.so.6")]
    private static partial int XResetScreenSaver(nint display);

    [LibraryImport("libX11.so.6")]
    private static partial int XFlush(nint display);
}
