using System.Runtime.CompilerServices;
using VornEngine;

namespace Engine;

/// <summary>Leads the lines of the framework's loggers into the log of the engine.</summary>
internal static class LogBridge
{
    // No start-up can come too late this way: tests, tools and the game all log from their first line.
#pragma warning disable CA2255 // the engine is no general library
    [ModuleInitializer]
#pragma warning restore CA2255
    internal static void Connect() => CLogConsole.Use((level, line, about) => EngineLog.Write(TypeOf(level), line, about as EngineObject));

    private static LogType TypeOf(ELogLevel level) => level switch
    {
        ELogLevel.Info => LogType.Log,
        ELogLevel.Warning => LogType.Warning,
        _ => LogType.Error,
    };
}
