using Engine;

namespace Client;

/// <summary>Would tell the service that counts whom an advertisement has brought. This machine has none, so it only knows the player.</summary>
public sealed class CQrAppsFlyer : Component, IAppsFlyerLogEvent
{
    /// <summary>Null before the first connection, which decides for the whole run.</summary>
    public string? CustomerId { get; private set; }

    public void Init(string customerId) => CustomerId ??= customerId;

    public void LogEvent(string eventName, Dictionary<string, string> values)
    {
    }

    private void Ctor(CAnalytics analytics) => analytics.SetAppsFlyerEvent(this);
}
