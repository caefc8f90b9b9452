using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Raylib_cs;

namespace Engine;

/// <summary>Hears what the window library writes while it opens a window. Without a fitting driver it says so and then breaks down, and the process with it.</summary>
internal static unsafe class WindowLog
{
    /// <summary>By its numbers: there is no OpenGL, no such version, or none that draws into a window. Drivers for Windows can also fail without one of these.</summary>
    private static readonly string[] LastWords = ["Error: 65542 ", "Error: 65543 ", "Error: 65545 ", " WGL: "];

    public static void Listen()
    {
        Raylib.SetTraceLogCallback(&Hear);
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
    }

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static void Hear(int level, sbyte* format, sbyte* values)
    {
        var text = Logging.GetLogMessage((nint)format, (nint)values);
        if (!LastWords.Any(text.Contains))
            return;

        new NoWindowException(NoWindowException.NoDriver).Tell();
        Environment.Exit(1);
    }
}
