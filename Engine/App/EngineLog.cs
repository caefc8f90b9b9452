using System.Diagnostics;
using VornEngine;

namespace Engine;

/// <summary>The log of the whole program. Any thread may write.</summary>
public static class EngineLog
{
    /// <summary>A fault that comes again in every frame is told once, until it has been gone for so long.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    private static readonly Lock Console = new();
    private static readonly Dictionary<string, long> LastFaults = [];

    static EngineLog() => StaticState.OnRestart(() =>
    {
        lock (Console)
            LastFaults.Clear();
    });

    /// <summary>Text, stack and type of every entry, raised on the thread that writes it.</summary>
    public static event Action<string, string, LogType>? Received;

    /// <param name="about">The object that the entry is about; its name is written too.</param>
    public static void Write(LogType type, string text, EngineObject? about = null)
    {
        var stack = type is LogType.Log or LogType.Warning ? "" : Environment.StackTrace;
        Write(type, text, stack, about);
    }

    public static void Write(Exception e, EngineObject? about = null)
    {
        var (text, stack) = ($"{e.GetType().Name}: {e.Message}", e.StackTrace ?? "");
        if (!IsRepeated($"{text} {about?.InstanceId} {stack}"))
            Write(LogType.Exception, text, stack, about);
    }

    internal static void Write(LogType type, string text, string stack, EngineObject? about = null)
    {
        if (about is { Name.Length: > 0 })
            text = $"{text} ({about.Name})";

        lock (Console)
        {
            var output = type == LogType.Log ? System.Console.Out : System.Console.Error;
            output.WriteLine(type == LogType.Log ? text : $"{type}: {text}");
            if (stack.Length > 0)
                output.WriteLine(stack);
        }
        Received?.Invoke(text, stack, type);
    }

    private static bool IsRepeated(string fault)
    {
        lock (Console)
        {
            var isKnown = LastFaults.TryGetValue(fault, out var last);
            LastFaults[fault] = Stopwatch.GetTimestamp();
            return isKnown && Stopwatch.GetElapsedTime(last) < Pause;
        }
    }
}
