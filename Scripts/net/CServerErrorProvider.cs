using Engine;
using ServerData;

namespace Client;

/// <summary>
/// Collects errors and warnings of the log, each once, so that requests can report them to the server a few at a time.
/// </summary>
public sealed class CServerErrorProvider : IErrorMessageProvider, IDisposable
{
    private const int MaxPerRequest = 3;

    /// <summary>These say too little without their stack.</summary>
    private static readonly string[] UnclearErrors =
        ["NullReferenceException", "Can not play a disabled audio source", "Tween: ", "Attempt to collect material", "IndexOutOfRangeException"];

    private readonly HashSet<(string Error, string StackTrace)> logs = [];
    private readonly Queue<CErrorMessage> ordererErrors = new();
    private readonly Queue<CErrorMessage> ordererWarnings = new();

    public CServerErrorProvider() => EngineLog.Received += OnLogMessageReceived;

    public void Dispose() => EngineLog.Received -= OnLogMessageReceived;

    public CErrorMessages? GetErrors()
    {
        lock (logs)
        {
            if (ordererErrors.Count + ordererWarnings.Count > 0)
                return new CErrorMessages(logs.Count, GetNewestErrors(MaxPerRequest), GetNewestWarnings(MaxPerRequest));
            return logs.Count > 0 ? new CErrorMessages(logs.Count, null, null) : null;
        }
    }

    /// <summary>Takes errors that no request has reported yet, the oldest first.</summary>
    public CErrorMessage[] GetNewestErrors(int count) => Take(ordererErrors, count);

    /// <inheritdoc cref="GetNewestErrors"/>
    public CErrorMessage[] GetNewestWarnings(int count) => Take(ordererWarnings, count);

    private CErrorMessage[] Take(Queue<CErrorMessage> messages, int count)
    {
        lock (logs)
        {
            var taken = new CErrorMessage[Math.Min(count, messages.Count)];
            for (var i = 0; i < taken.Length; i++)
                taken[i] = messages.Dequeue();
            return taken;
        }
    }

    /// <summary>Any thread writes to the log.</summary>
    private void OnLogMessageReceived(string condition, string stackTrace, LogType type)
    {
        if (type == LogType.Log)
            return;

        lock (logs)
        {
            if (!logs.Add((condition, stackTrace)))
                return;

            var isUnclear = UnclearErrors.Any(start => condition.StartsWith(start, StringComparison.Ordinal));
            var message = new CErrorMessage(isUnclear ? $"{condition} | {stackTrace}" : condition, CTime.UnixTimestamp());
            (type == LogType.Warning ? ordererWarnings : ordererErrors).Enqueue(message);
        }
    }
}
