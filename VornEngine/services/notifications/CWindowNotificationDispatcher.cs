/*
 * Keeps its own schedule of dispatched notifications, from which Tick picks the latest one due.
 * Both cancelling methods call Tick at once, so a title is taken back without waiting for the next
 * regular one.
 */
using Engine;

namespace VornEngine;

/// <summary>Tells the latest notification by the title of the game's window, which players also see in their list of windows.</summary>
public sealed class CWindowNotificationDispatcher : IDeviceNotificationDispatcher, ITickable
{
    private readonly CPendingDeviceNotifications scheduled = new();
    /// <summary>
    /// Read once at construction, so the plain title can be restored and notification titles do not
    /// pile up in it.
    /// </summary>
    private readonly string gameName = App.Title;
    private CDetailedNotificationDataDevice? shown;

    public void Dispatch(CDetailedNotificationDataDevice data, long currentTime, int orderId) => scheduled.Add(data);

    public void OnAppFocus(bool hasFocus)
    {
    }

    public void CancelNotificationWithId(int id)
    {
        scheduled.Remove(id);
        Tick();
    }

    public void CancelAllNotifications()
    {
        scheduled.Clear();
        Tick();
    }

    public void Tick()
    {
        var latest = scheduled.GetLatest(CNotificationProviderDevice.CurrentEpochTime);
        // With notifications due at 100 and 160, the title changes at 100 and again at 160; the
        // ticks between end here.
        if (latest?.Title == shown?.Title)
            return;

        shown = latest;
        App.Title = latest == null ? gameName : $"{latest.Title} – {gameName}";
    }
}
