namespace Client;

/// <summary>What the player is to be told while looking at other windows, in the order of its time.</summary>
public sealed class CPendingNotifications
{
    private readonly List<SNotification> notifications = [];

    public IReadOnlyList<SNotification> Notifications => notifications;

    /// <summary>A later request takes the place of the earlier one. Of those with the same time the first stays the first.</summary>
    public void Add(CNotificationsManager.EId id, long time)
    {
        Remove(id);
        var place = notifications.FindIndex(other => other.Time > time);
        notifications.Insert(place < 0 ? notifications.Count : place, new SNotification(id, time));
    }

    public void Remove(CNotificationsManager.EId id) => notifications.RemoveAll(other => other.Id == id);

    /// <summary>The player was here when their time came.</summary>
    public void RemoveBefore(long time) => notifications.RemoveAll(other => other.Time < time);

    /// <returns>The last one whose time has come.</returns>
    public CNotificationsManager.EId GetLatest(long time)
    {
        var latest = CNotificationsManager.EId.None;
        foreach (var notification in notifications)
        {
            if (notification.Time > time)
                break;
            latest = notification.Id;
        }
        return latest;
    }
}

/// <param name="Time">In unix seconds, by the clock of this computer.</param>
public readonly record struct SNotification(CNotificationsManager.EId Id, long Time);
