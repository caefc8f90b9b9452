namespace VornEngine;

/// <summary>Takes every line that is logged with the categories of <typeparamref name="TCategory"/>.</summary>
public abstract class CLogger<TCategory> where TCategory : struct, Enum
{
    public abstract void Log(object? message, ELogLevel level, TCategory category = default, object? context = null, bool logStacktrace = true);
}
