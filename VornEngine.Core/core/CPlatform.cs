/*
 * Answers platform questions for a desktop build. Most answers are fixed values that agree with
 * each other; which desktop system it is, the runtime is asked once, when the type is initialised.
 * Whoever changes Platform must change the matching flags too, since nothing derives them.
 */
namespace VornEngine;

/// <summary>What this build runs on: a desktop.</summary>
public static class CPlatform
{
    public static readonly bool IsEditor = false;
    public static readonly bool IsAndroidPlatform = false;
    public static readonly bool IsIosPlatform = false;
    public static readonly bool IsStandalone = true;
    public static readonly bool IsWindows = OperatingSystem.IsWindows();
    public static readonly bool IsMac = OperatingSystem.IsMacOS();
    public static readonly bool IsLinux = OperatingSystem.IsLinux();
    public static readonly EPlatform Platform = EPlatform.Standalone;
    public static readonly bool IsMobilePlatform = false;
    public static readonly bool IsAndroidDevice = false;
    public static readonly bool IsIosDevice = false;
    public static readonly bool IsMobileDevice = false;
    public static readonly bool IsStandaloneOrEditor = true;
}
