using System.Globalization;
using Engine;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace VornEngine;

/// <summary>
/// Keeps what is needed to understand a fault on a player's machine: a line in Crashes.log for everything that went wrong, with what was
/// known of the player and the machine, and what the game did last.
/// </summary>
public class CFirebaseCrashlytics : IDisposable
{
    public const string FileName = "Crashes.log";

    private const int LastLines = 20;

    private readonly CReport report;

    public CFirebaseCrashlytics() => report = new CReport();

    /// <summary>Tells more for the same reports.</summary>
    protected CFirebaseCrashlytics(CFirebaseCrashlytics other) => report = other.report;

    public void SetUserId(string userId) => SetCustomKey("UserId", userId);

    public void SetCustomKey(string key, string value)
    {
        lock (report)
            report.Keys[key] = value;
    }

    /// <summary>What the game does now, for a fault that may follow.</summary>
    public void Log(string message)
    {
        lock (report)
        {
            if (report.Steps.Count == LastLines)
                report.Steps.Dequeue();
            report.Steps.Enqueue(message);
        }
    }

    /// <summary>From now on every warning and fault of the program's log is kept.</summary>
    public void EnableLogs()
    {
        EngineLog.Received -= OnLogMessageReceived;
        EngineLog.Received += OnLogMessageReceived;
    }

    /// <summary>Comes from any thread. Whatever it would write to the log itself would come back here.</summary>
    public void OnLogMessageReceived(string condition, string stackTrace, LogType type)
    {
        if (type != LogType.Log)
            SendCrashlyticsData(condition, stackTrace);
    }

    public void SendCrashlyticsData(string condition, string stackTrace)
    {
        JObject record;
        lock (report)
        {
            record = new JObject
            {
                ["time"] = UtcClock.Now.ToString("s", CultureInfo.InvariantCulture) + "Z",
                ["message"] = $"{condition}\n{stackTrace}",
                ["keys"] = JObject.FromObject(report.Keys),
                ["steps"] = new JArray(report.Steps),
            };
        }
        report.File.Write(record.ToString(Formatting.None));
    }

    /// <summary>Waits until everything is in the file.</summary>
    public void Flush() => report.File.Flush();

    public void Dispose()
    {
        EngineLog.Received -= OnLogMessageReceived;
        Flush();
        GC.SuppressFinalize(this);
    }

    private sealed class CReport
    {
        public CServiceLog File { get; } = new(FileName);
        public Dictionary<string, string> Keys { get; } = [];
        public Queue<string> Steps { get; } = [];
    }
}
