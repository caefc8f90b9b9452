using System.Globalization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;

namespace VornEngine;

/// <summary>Writes down in Attribution.log what a service would be told. It never learns who has brought a player, and without a key it writes nothing.</summary>
public sealed class CAttributionLog : IAttributionService
{
    public const string FileName = "Attribution.log";

    private readonly CServiceLog log = new(FileName);
    private string? customerId;
    private bool isStarted;

    public string? Id => null;

    public void SetCustomerId(string customerId) => this.customerId = customerId;

    public void Start(string devKey, IAttributionReceiver receiver)
    {
        isStarted = devKey.Length > 0;
        Write("start", new { });
    }

    public void LogEvent(string eventName, IReadOnlyDictionary<string, string> values) => Write(eventName, values);

    public void LogPurchase(SAttributedPurchase purchase) => Write("purchase", purchase);

    /// <summary>Waits until everything is in the file.</summary>
    public void Flush() => log.Flush();

    private void Write(string eventName, object values)
    {
        if (!isStarted)
            return;

        var record = new JObject
        {
            ["time"] = UtcClock.Now.ToString("s", CultureInfo.InvariantCulture) + "Z",
            ["customer"] = customerId,
            ["event"] = eventName,
            ["values"] = JObject.FromObject(values),
        };
        log.Write(record.ToString(Formatting.None));
    }
}
