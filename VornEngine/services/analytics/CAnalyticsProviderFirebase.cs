using System.Globalization;
using Newtonsoft.Json.Linq;

namespace VornEngine;

/// <summary>Counts on this machine: every event is a line in Analytics.log. What comes before the provider is ready waits for it.</summary>
public class CAnalyticsProviderFirebase : IAnalyticsProvider
{
    public const string FileName = "Analytics.log";

    private readonly CServiceLog log = new(FileName);
    private readonly Lock queuedDataLock = new();
    private List<(string Name, Dictionary<string, object?>? Data)> dataWaitingToInitialize = [];
    private bool isCollecting = true;

    /// <summary>Null until somebody has looked.</summary>
    public EDependencyStatus? DependencyStatus { get; protected set; }

    public virtual Task Initialize()
    {
        DependencyStatus ??= EDependencyStatus.Available;
        if (DependencyStatus == EDependencyStatus.Available)
        {
            List<(string Name, Dictionary<string, object?>? Data)> waiting;
            lock (queuedDataLock)
                (waiting, dataWaitingToInitialize) = (dataWaitingToInitialize, []);
            foreach (var (name, data) in waiting)
                DoSendData(name, data);
        }
        return Task.CompletedTask;
    }

    public virtual void SendData(string eventName, IReadOnlyDictionary<string, object?>? eventData)
    {
        if (DependencyStatus == EDependencyStatus.Available)
        {
            DoSendData(eventName, eventData);
        }
        else if (DependencyStatus == null)
        {
            lock (queuedDataLock)
                dataWaitingToInitialize.Add((eventName, eventData == null ? null : new Dictionary<string, object?>(eventData)));
        }
    }

    public virtual void SetUserIsValid(bool state) => isCollecting = state;

    public virtual void SetUserId(string userId) => Note(("user", userId));

    public virtual void SetUserProperty(string key, string value) => Note(("property", key), ("value", value));

    /// <summary>Waits until everything is in the file.</summary>
    public void Flush() => log.Flush();

    /// <summary>Only whole numbers of 32 bits stay numbers; everything else is text.</summary>
    private static JValue ToToken(object? value) => value switch
    {
        int number => new JValue(number),
        null => JValue.CreateNull(),
        _ => new JValue(Convert.ToString(value, CultureInfo.InvariantCulture)),
    };

    private void DoSendData(string eventName, IReadOnlyDictionary<string, object?>? eventData) =>
        Note([("event", eventName), .. (eventData ?? new Dictionary<string, object?>()).Select(pair => (pair.Key, pair.Value))]);

    private void Note(params (string Key, object? Value)[] values)
    {
        if (!isCollecting)
            return;

        var record = new JObject { ["time"] = UtcClock.Now.ToString("s", CultureInfo.InvariantCulture) + "Z" };
        foreach (var (key, value) in values)
            record[key] = ToToken(value);
        log.Write(record.ToString(Newtonsoft.Json.Formatting.None));
    }
}
