namespace VornEngine;

/// <summary>Logging with the categories of <typeparamref name="TCategory"/>. The game calls it as <see cref="CDebug"/>.</summary>
public abstract class CDebugBase<TCategory> where TCategory : struct, Enum
{
    /// <summary>Lines that come before <see cref="Init"/> are not lost: they reach the console as well.</summary>
    protected static CLogger<TCategory> Logger { get; private set; } = new CEngineLogger<TCategory>();

    /// <summary>Sets the logger for all later lines.</summary>
    public static void Init(CLogger<TCategory> logger) => Logger = logger;

    public static void Log(object? message, TCategory category = default, object? context = null) =>
        Logger.Log(message, ELogLevel.Info, category, context, false);

    public static void LogWarning(object? message, TCategory category = default, object? context = null, bool logStacktrace = true) =>
        Logger.Log(message, ELogLevel.Warning, category, context, logStacktrace);

    public static void LogError(object? message, TCategory category = default, object? context = null, bool logStacktrace = true) =>
        Logger.Log(message, ELogLevel.Error, category, context, logStacktrace);

    public static void LogFatal(object? message, TCategory category = default, object? context = null) =>
        Logger.Log(message, ELogLevel.Fatal, category, context, true);
}

/// <summary>The game's log: <c>CDebug.LogError("No such hero: " + id, ELogCategory.Harlo)</c>.</summary>
public sealed class CDebug : CDebugBase<ELogCategory>
{
}
