namespace VornEngine;

/// <summary>The one place that asks the system for the time of day. Tests set it.</summary>
public static class UtcClock
{
    private static Func<DateTime>? source;

    static UtcClock() => StaticState.OnRestart(() => source = null);

#pragma warning disable RS0030 // this is the clock that the rule points to
    public static DateTime Now => source?.Invoke() ?? DateTime.UtcNow;
#pragma warning restore RS0030

    /// <summary>Replaces the system's clock until the next restart; null brings it back.</summary>
    public static void Use(Func<DateTime>? utcNow) => source = utcNow;
}
