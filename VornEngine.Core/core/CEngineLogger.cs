using System.Text;

namespace VornEngine;

/// <summary>Puts the category's name before the message and writes the line to the console. Any thread may log.</summary>
public class CEngineLogger<TCategory> : CLogger<TCategory> where TCategory : struct, Enum
{
    private readonly StringBuilder stringBuilder = new();

    public override void Log(object? message, ELogLevel level, TCategory category = default, object? context = null, bool logStacktrace = true)
    {
        string line;
        lock (stringBuilder)
        {
            stringBuilder.Clear();
            if (!EqualityComparer<TCategory>.Default.Equals(category, default))
                stringBuilder.Append(category).Append(" | ");
            line = stringBuilder.Append(message).ToString();
        }

        // Outside the lock: whoever hears of the line may wait for another thread that logs too.
        if (level is >= ELogLevel.Info and <= ELogLevel.Fatal)
            CLogConsole.Write(level, line, context);
    }
}

/// <summary>The logger that the game installs.</summary>
public sealed class CQrEngineLogger : CEngineLogger<ELogCategory>
{
}
