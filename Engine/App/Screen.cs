using VornEngine;

namespace Engine;

public static class Screen
{
    static Screen() => StaticState.OnRestart(() => KeepAwake = false);

    public static int Width => App.Host?.Width ?? 0;
    public static int Height => App.Host?.Height ?? 0;
    public static int RefreshRate => App.Host?.RefreshRate ?? 60;

    /// <summary>The part that no notch or rounded corner covers; on a desktop all of it.</summary>
    public static Rect SafeArea => new(0, 0, Width, Height);

    public static IReadOnlyList<Resolution> Resolutions => App.Host?.Resolutions ?? [];

    /// <summary>The system does not switch the screen off.</summary>
    public static bool KeepAwake { get; set; }
}
