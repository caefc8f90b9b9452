using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Looks for a screen before a window is opened: on Linux the window library ends the whole process without one.</summary>
internal static partial class LinuxScreen
{
    /// <summary>
    /// Stays open: a virtual screen starts anew when its last connection closes, and a window that opens in that moment ends
    /// the process.
    /// </summary>
    public static nint Connection => field != 0 ? field : field = XOpenDisplay(0);

    /// <summary>Null when a window can open.</summary>
    public static string? WhatIsMissing()
    {
        if (!OperatingSystem.IsLinux())
            return null;

        if (!NativeLibrary.TryLoad("libGL.so.1", out _))
            return "the OpenGL library libGL.so.1 is not installed";
        try
        {
            return Connection == 0 ? $"there is no screen (DISPLAY is '{Environment.GetEnvironmentVariable("DISPLAY")}')" : null;
        }
        catch (DllNotFoundException)
        {
            return "the library libX11.so.6 is not installed";
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);
}
