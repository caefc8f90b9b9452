/*
 * Routes a request to the one provider registered under the type argument, and passes focus
 * changes and the cancelling of everything on to all of them. Providers come in through the
 * constructor or AddNotificationProvider.
 */
namespace VornEngine;

/// <summary>Leads to the providers, each known by its type.</summary>
public class CNotifications
{
    private readonly Dictionary<Type, CNotificationProvider> notificationProviders = [];

    public CNotifications(CNotificationProvider[]? providers)
    {
        foreach (var provider in providers ?? [])
            AddNotificationProvider(provider);
    }

    /// <summary>
    /// The key is the runtime type, so a lookup by a base class finds nothing, and a second
    /// provider of the same type makes Add throw.
    /// </summary>
    public void AddNotificationProvider(CNotificationProvider provider) => notificationProviders.Add(provider.GetType(), provider);

    public void SetNotification<TProvider, TData>(TData data, int triggerInSeconds) where TProvider : CNotificationProvider where TData : INotificationData
    {
        if (notificationProviders.TryGetValue(typeof(TProvider), out var provider))
            provider.SetNotification(data, triggerInSeconds);
        else
            CDebug.LogError($"Provider pro notifikace typu {typeof(TProvider).Name} není definovaný");
    }

    /// <summary>
    /// An unknown provider is passed over in silence here, whereas SetNotification logs an error.
    /// </summary>
    public void CancelDeviceNotification<TProvider>(int notificationId) where TProvider : CNotificationProvider =>
        notificationProviders.GetValueOrDefault(typeof(TProvider))?.CancelNotificationWithId(notificationId);

    public void CancelAllNotifications()
    {
        foreach (var provider in notificationProviders.Values)
            provider.CancelAllNotifications();
    }

    public virtual void OnAppFocus(bool hasFocus)
    {
        foreach (var provider in notificationProviders.Values)
            provider.OnAppFocus(hasFocus);
    }
}
