namespace VornEngine;

/// <summary>Keeps what the player is to be told, also over restarts, and hands it to the machine while the player looks elsewhere.</summary>
public sealed class CNotificationProviderDevice : CNotificationProvider
{
    private readonly CPendingDeviceNotifications pendingNotifications = new();
    private readonly CDeviceNotificationSerializer serializedData = new();
    private readonly IDeviceNotificationDispatcher dispatcher;
    private bool hasFocus = true;

    public CNotificationProviderDevice(IDeviceNotificationDispatcher dispatcher)
    {
        this.dispatcher = dispatcher;
        foreach (var notification in serializedData.Deserialize() ?? [])
            pendingNotifications.Add(notification);
    }

    public static long CurrentEpochTime => CVornEngine.UnixTimeNow64;

    public override void SetNotification<T>(T data, int triggerInSeconds)
    {
        base.SetNotification(data, triggerInSeconds);
        pendingNotifications.Add(new CDetailedNotificationDataDevice(
            data.Id, data.Title, data.Body, data.SmallIconName, data.LargeIconName, CurrentEpochTime + triggerInSeconds));

        // Behind other windows the game goes on, and what the machine was told may not be true any more.
        if (!hasFocus)
            DispatchAll();
    }

    /// <summary>It is not true any more, so it does not come back when the player leaves the next time either.</summary>
    public override void CancelNotificationWithId(int id)
    {
        pendingNotifications.Remove(id);
        dispatcher.CancelNotificationWithId(id);
    }

    /// <inheritdoc cref="CancelNotificationWithId"/>
    public override void CancelAllNotifications()
    {
        pendingNotifications.Clear();
        dispatcher.CancelAllNotifications();
    }

    public override void OnAppFocus(bool hasFocus)
    {
        this.hasFocus = hasFocus;
        dispatcher.OnAppFocus(hasFocus);
        dispatcher.CancelAllNotifications();
        if (hasFocus)
            return;

        pendingNotifications.ClearInvalidNotifications(CurrentEpochTime);
        DispatchAll();
        serializedData.Serialize(pendingNotifications.GetNotifications());
    }

    private void DispatchAll()
    {
        var notifications = pendingNotifications.GetNotifications();
        for (var i = 0; i < notifications.Length; i++)
            dispatcher.Dispatch(notifications[i], CurrentEpochTime, i + 1);
    }
}
