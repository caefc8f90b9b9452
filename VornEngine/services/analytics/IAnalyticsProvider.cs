namespace VornEngine;

/// <summary>A service that counts what players do.</summary>
public interface IAnalyticsProvider
{
    /// <summary>Ends when the provider is ready or has given up.</summary>
    Task Initialize();

    void SetUserId(string userId);

    /// <summary>Turns the counting off for those whose play means nothing, such as testers.</summary>
    void SetUserIsValid(bool state);

    /// <param name="eventData">Belongs to the caller, who fills it anew for the next event. Whoever keeps it keeps a copy.</param>
    void SendData(string eventName, IReadOnlyDictionary<string, object?>? eventData);

    void SetUserProperty(string key, string value);
}
