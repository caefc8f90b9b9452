namespace Engine;

/// <summary>The log of the whole program. Any thread may write.</summary>
public static class EngineLog
{
    private static readonly Lock Console = new();

    /// <summary>Text, stack and type of every entry, raised on the thread that writes it.</summary>
    public static event Action<string, string, LogType>? Received;

    /// <param name="about">The object that the entry is about; its name is written too.</param>
    public static void Write(LogType type, string text, EngineObject? about = null)
    {
        var stack = type is LogType.Log or LogType.Warning ? "" : Environment.StackTrace;
        Write(type, text, stack, about);
    }

    public static void Write(Exception e, EngineObject? about = null) =>
        Write(LogType.Exception, $"{e.GetType().Name}: {e.Message}", e.StackTrace ?? "", about);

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
}
