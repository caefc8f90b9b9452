namespace VornEngine;

/// <summary>Where log lines end up. The engine puts its own log here when it starts; without it they go to the error stream.</summary>
public static class CLogConsole
{
    private static Action<ELogLevel, string, object?> output = WriteToErrorStream;

    public static void Write(ELogLevel level, string line, object? context = null) => output(level, line, context);

    /// <param name="writer">Takes level, line and the object that the line is about. It may be called on any thread.</param>
    public static void Use(Action<ELogLevel, string, object?> writer) => output = writer;

    private static void WriteToErrorStream(ELogLevel level, string line, object? context) => Console.Error.WriteLine($"{level}: {line}");
}
