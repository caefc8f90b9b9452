using System.Diagnostics;
using VornEngine;

namespace Engine;

/// <summary>The log of the whole program. Any thread may write.</summary>
public static class EngineLog
{
    /// <summary>A fault that comes again in every frame is told once, until it has been gone for so long.</summary>
    private static readonly TimeSpan Pause = TimeSpan.FromSeconds(1);

    private const int MostFaultsKnown = 200;

    /// <summary>A listener may write to the log itself. That is told too, but an answer to that answer is only printed, or it would never end.</summary>
    private const int MostAnswers = 2;

    private static readonly Lock Console = new();
    private static readonly Dictionary<string, long> LastFaults = [];

    [ThreadStatic]
    private static int answers;

    static EngineLog() => StaticState.OnRestart(() =>
    {
        lock (Console)
            LastFaults.Clear();
    });

    /// <summary>Text, stack and type of every entry, raised on the thread that writes it.</summary>
    public static event Action<string, string, LogType>? Received;

    /// <param name="about">The object that the entry is about; its name is written too.</param>
    public static void Write(LogType type, string text, EngineObject? about = null) =>
        Write(type, text, type == LogType.Log ? "" : Environment.StackTrace, about);

    public static void Write(Exception e, EngineObject? about = null) => Write(e, about, "");

    internal static void Write(Exception e, EngineObject? about, string beginning)
    {
        // The true reason may be inside, such as that of a type that cannot start.
        var (text, stack) = ($"{beginning}{e.GetType().Name}: {e.Message}", e.InnerException == null ? e.StackTrace ?? "" : e.ToString());
        if (!IsRepeated($"{text} {about?.InstanceId} {stack}"))
            Write(LogType.Exception, text, stack, about);
    }

    internal static void Write(LogType type, string text, string stack, EngineObject? about = null)
    {
        if (about is { Name.Length: > 0 })
            text = $"{text} ({about.Name})";
        Print(type, text, stack);
        if (answers == MostAnswers)
            return;

        answers++;
        foreach (var listener in Delegate.EnumerateInvocationList(Received))
        {
            try
            {
                listener(text, stack, type);
            }
            catch (Exception fault)
            {
                Write(fault);
            }
        }
        answers--;
    }

    private static void Print(LogType type, string text, string stack)
    {
        try
        {
            lock (Console)
            {
                var output = type == LogType.Log ? System.Console.Out : System.Console.Error;
                output.WriteLine(type == LogType.Log ? text : $"{type}: {text}");
                if (type is not (LogType.Log or LogType.Warning) && stack.Length > 0)
                    output.WriteLine(stack);
            }
        }
        catch (IOException)
        {
            // Nobody can be told that the disk is full or the terminal gone, and the game can do without.
        }
    }

    private static bool IsRepeated(string fault)
    {
        lock (Console)
        {
            var isKnown = LastFaults.TryGetValue(fault, out var last);
            if (!isKnown && LastFaults.Count == MostFaultsKnown)
                LastFaults.Clear();
            LastFaults[fault] = Stopwatch.GetTimestamp();
            return isKnown && Stopwatch.GetElapsedTime(last) < Pause;
        }
    }
}
