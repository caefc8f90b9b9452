using VornEngine;

namespace Client;

/// <summary>
/// Everything that the game tells about its players, a method for each kind of event. The names are those under which it is counted.
/// What is told of fights, quests and the shop stands beside them.
/// </summary>
public partial class CAnalytics
{
    private readonly CAnalyticsBridge analyticsBridge;

    /// <summary>What the next event tells; filled anew for each.</summary>
    private readonly Dictionary<string, object?> tmpEventData = [];

    private IAppsFlyerLogEvent? appsFlyerEvent;

    public CAnalytics(IAnalyticsProvider analyticsProviderFirebase)
    {
        analyticsBridge = new CAnalyticsBridge().Init(analyticsProviderFirebase);
        SetNeutralUserProperties();
    }

    public Task InitializeProviders() => analyticsBridge.InitializeProviders();

    public void SetUserId(string userId) => analyticsBridge.SetUserId(userId);

    public void SetUserProperty(string key, string value) => analyticsBridge.SetUserProperty(key, value);

    /// <summary>From now on nothing is counted.</summary>
    public void MarkPlayerAsTester() => analyticsBridge.SetUserIsValid(false);

    public void SetAppsFlyerEvent(IAppsFlyerLogEvent sink) => appsFlyerEvent = sink;

    private void Send(string eventName, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        Fill(parameters);
        analyticsBridge.SendData(eventName, tmpEventData, checkUserValidity: true);
    }

    private void SendToBackend(string eventName, params ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        Fill(parameters);
        analyticsBridge.SendData<CAnalyticsProviderFirebase>(eventName, tmpEventData, checkUserValidity: true);
    }

    private void Fill(ReadOnlySpan<(string Name, object? Value)> parameters)
    {
        tmpEventData.Clear();
        foreach (var (name, value) in parameters)
            tmpEventData.Add(name, value);
    }
}

/// <summary>Also hears of the steps that say whether an advertisement has brought a player.</summary>
public interface IAppsFlyerLogEvent
{
    void LogEvent(string eventName, Dictionary<string, string> values);
}
