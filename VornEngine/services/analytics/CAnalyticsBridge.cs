/*
 * Stands between the callers of analytics and the providers given to Init, which also marks the
 * user as valid. InitializeProviders then readies them in their order and repeats the validity to
 * them. Events pass the check of IsValid if the caller asks for it, and go either to the first
 * provider of a type or to all that match it. User id and properties skip that check.
 */
namespace VornEngine;

/// <summary>Hands everything on to all providers.</summary>
public sealed class CAnalyticsBridge
{
    private IAnalyticsProvider[] providers = [];
    private bool isUserValid;

    public CAnalyticsBridge Init(params IAnalyticsProvider[] providers)
    {
        (this.providers, isUserValid) = (providers, true);
        return this;
    }

    public async Task InitializeProviders()
    {
        // One after another: a provider that throws ends the loop, so those after it are not
        // initialized and the validity is not repeated.
        foreach (var provider in providers)
            await provider.Initialize();
        SetUserIsValid(isUserValid);
    }

    /// <summary>The events of others are dropped.</summary>
    public void SetUserIsValid(bool state)
    {
        isUserValid = state;
        foreach (var provider in providers)
            provider.SetUserIsValid(state);
    }

    public bool IsValid(string? eventName)
    {
        // An empty name is reported only for a valid user; for others the answer is false without
        // a word.
        if (isUserValid && string.IsNullOrEmpty(eventName))
            CDebug.LogError("Analytics | Invalid event name");
        return isUserValid && !string.IsNullOrEmpty(eventName);
    }

    public void SendData(string eventName, IReadOnlyDictionary<string, object?>? eventData, bool checkUserValidity) =>
        SendDataToProvider<IAnalyticsProvider>(eventName, eventData, checkUserValidity);

    /// <summary>Sends to the first provider of that kind only.</summary>
    public void SendData<T>(string eventName, IReadOnlyDictionary<string, object?>? eventData, bool checkUserValidity) where T : IAnalyticsProvider
    {
        // IsValid tests user and name together, so without the check an empty name goes through
        // too. If no provider is a T, nothing is sent.
        if (!checkUserValidity || IsValid(eventName))
            GetProvider<T>()?.SendData(eventName, eventData);
    }

    /// <summary>Sends to all providers of that kind.</summary>
    public void SendDataToProvider<T>(string eventName, IReadOnlyDictionary<string, object?>? eventData, bool checkUserValidity) where T : IAnalyticsProvider
    {
        if (checkUserValidity && !IsValid(eventName))
            return;

        foreach (var provider in providers)
            if (provider is T)
                provider.SendData(eventName, eventData);
    }

    public T? GetProvider<T>() where T : IAnalyticsProvider => providers.OfType<T>().FirstOrDefault();

    public void SetUserId(string? userId)
    {
        if (string.IsNullOrEmpty(userId))
            return;

        foreach (var provider in providers)
            provider.SetUserId(userId);
    }

    public void SetUserProperty(string key, string value)
    {
        foreach (var provider in providers)
            provider.SetUserProperty(key, value);
    }
}
