/*
 * Turns analytics calls into JSON records, one for each event, user id or property, and hands them
 * to a CServiceLog. SendData goes by DependencyStatus: while it is null events queue, once it is
 * Available they are written, and otherwise they are dropped. Initialize settles the status and
 * empties the queue in its order. The records are built in Note, which first asks isCollecting;
 * user ids, properties and LogEvent reach it without the queue.
 */
using System.Globalization;
using Newtonsoft.Json.Linq;

namespace VornEngine;

/// <summary>Counts on this machine: every event is a line in Analytics.log. What comes before the provider is ready waits for it.</summary>
public class CAnalyticsProviderFirebase : IAnalyticsProvider
{
    public const string FileName = "Analytics.log";

    private const int LongestEventName = 40;
    private const int MostParameters = 25;
    private const int LongestValue = 100;

    private readonly CServiceLog log = new(FileName);
    private readonly Lock queuedDataLock = new();
    private List<(string Name, Dictionary<string, object?>? Data)> dataWaitingToInitialize = [];
    private bool isCollecting = true;

    /// <summary>Null until somebody has looked.</summary>
    public EDependencyStatus? DependencyStatus { get; protected set; }

    public virtual Task Initialize()
    {
        // A status that a derived class has already set stands; only an unset one becomes
        // Available.
        DependencyStatus ??= EDependencyStatus.Available;
        if (DependencyStatus == EDependencyStatus.Available)
        {
            List<(string Name, Dictionary<string, object?>? Data)> waiting;
            // The list is swapped for an empty one under the lock and written outside it, so a
            // second Initialize does not send the same events again.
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
            // Without the copy a waiting event would show what the caller has since filled in for
            // a later one.
            lock (queuedDataLock)
                dataWaitingToInitialize.Add((eventName, eventData == null ? null : new Dictionary<string, object?>(eventData)));
        }
    }

    public virtual void SetUserIsValid(bool state) => isCollecting = state;

    public virtual void SetUserId(string userId) => Note(("user", userId));

    public virtual void SetUserProperty(string key, string value) => Note(("property", key), ("value", value));

    /// <summary>Writes an event as it is: it waits for nothing, and all numbers stay numbers.</summary>
    public void LogEvent(string eventName, params (string Key, JToken? Value)[] parameters) => Note([("event", eventName), .. parameters]);

    /// <summary>Tells a developer what analytics services would refuse. It holds nothing back.</summary>
    public void ValidateEventKey(string eventName)
    {
        // Exactly 40 characters still pass and 41 are reported. By the second test level_1 passes
        // and level-1 does not.
        if (eventName.Length > LongestEventName)
            CDebug.LogError($"Analytics event name ma delku {eventName.Length} ale max je {LongestEventName}");
        if (!eventName.All(letter => char.IsLetterOrDigit(letter) || letter == '_'))
            CDebug.LogError($"Analytics event name {eventName} muze obsahovat jen znak '_' nebo alphanumeric znaky");
    }

    /// <inheritdoc cref="ValidateEventKey"/>
    public void ValidateParams(IReadOnlyDictionary<string, object?>? eventData)
    {
        // With null data the comparison is false and the loop below gets an empty dictionary, so
        // nothing is reported.
        if (eventData?.Count > MostParameters)
            CDebug.LogError($"Analytics event ma {eventData.Count} parametru - max je {MostParameters}");
        foreach (var (name, value) in eventData ?? new Dictionary<string, object?>())
            if (ToText(value)?.Length > LongestValue)
                CDebug.LogError($"Analytics event parametr {name} ma value {value} delší než {LongestValue}");
    }

    /// <summary>Waits until everything is in the file.</summary>
    public void Flush() => log.Flush();

    /// <summary>Only whole numbers of 32 bits stay numbers; everything else is text.</summary>
    private static JToken? ToToken(object? value) => value is int number ? number : ToText(value);

    /// <summary>
    /// The invariant culture keeps the text independent of the machine's language: 1.5 becomes
    /// "1.5" and not "1,5". A long 7 also comes through here and is logged as the text "7", while
    /// an int 7 stays a number.
    /// </summary>
    private static string? ToText(object? value) => value == null ? null : Convert.ToString(value, CultureInfo.InvariantCulture);

    private void DoSendData(string eventName, IReadOnlyDictionary<string, object?>? eventData) =>
        LogEvent(eventName, [.. (eventData ?? new Dictionary<string, object?>()).Select(pair => (pair.Key, ToToken(pair.Value)))]);

    private void Note(params (string Key, JToken? Value)[] values)
    {
        // Asked when a record is written, not when the event was sent: events that waited are kept
        // or dropped by the state at Initialize.
        if (!isCollecting)
            return;

        // The time is that of writing too, so events from the queue bear the time of Initialize.
        var record = new JObject { ["time"] = UtcClock.Now.ToString("s", CultureInfo.InvariantCulture) + "Z" };
        // A later value replaces an earlier one of the same key, and that holds for "time" and
        // "event" as well.
        foreach (var (key, value) in values)
            record[key] = value;
        log.Write(record.ToString(Newtonsoft.Json.Formatting.None));
    }
}
