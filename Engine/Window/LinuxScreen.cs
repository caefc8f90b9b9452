using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Looks for a screen before a window is opened: on Linux the window library ends the whole process without one.</summary>
internal static partial class LinuxScreen
{
    /// <summary>Null when a window can open.</summary>
    public static string? WhatIsMissing()
    {
        if (!OperatingSystem.IsLinux())
            return null;

        if (!NativeLibrary.TryLoad("libGL.so.1", out _))
            return "the OpenGL library libGL.so.1 is not installed";
        try
        {
            var display = XOpenDisplay(0);
            if (display == 0)
                return $"there is no screen (DISPLAY is '{Environment.GetEnvironmentVariable("DISPLAY")}')";
            _ = XCloseDisplay(display);
            return null;
        }
        catch (DllNotFoundException)
        {
            return "the library libX11.so.6 is not installed";
        }
    }

    [LibraryImport("libX11.so.6")]
    private static partial nint XOpenDisplay(nint name);

    [LibraryImport("libX11.so.6")]
    private static partial int XCloseDisplay(nint display);
}
