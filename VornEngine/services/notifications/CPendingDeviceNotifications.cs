namespace VornEngine;

/// <summary>Notifications in the order of their time, one for each id.</summary>
public sealed class CPendingDeviceNotifications
{
    private readonly List<CDetailedNotificationDataDevice> notifications = [];

    /// <summary>A later request takes the place of the earlier one. Of those with the same time the first stays the first.</summary>
    public void Add(CDetailedNotificationDataDevice data)
    {
        Remove(data.Id);
        var place = notifications.FindIndex(other => other.TriggerEpochTime > data.TriggerEpochTime);
        notifications.Insert(place < 0 ? notifications.Count : place, data);
    }

    public void Remove(int id) => notifications.RemoveAll(other => other.Id == id);

    public void Clear() => notifications.Clear();

    /// <summary>The time of the others has passed.</summary>
    public void ClearInvalidNotifications(long currentTime) => notifications.RemoveAll(other => other.TriggerEpochTime < currentTime);

    public CDetailedNotificationDataDevice[] GetNotifications() => [.. notifications];

    /// <returns>The last one whose time has come; null before the first.</returns>
    public CDetailedNotificationDataDevice? GetLatest(long currentTime)
    {
        CDetailedNotificationDataDevice? latest = null;
        foreach (var notification in notifications)
        {
            if (notification.TriggerEpochTime > currentTime)
                break;
            latest = notification;
        }
        return latest;
    }
}
