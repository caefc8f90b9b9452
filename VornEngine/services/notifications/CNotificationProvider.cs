/*
 * Logs a request for a notification and leaves delivery and cancelling to derived classes, whose
 * SetNotification has to call this one to keep the log line.
 */
using System.Globalization;

namespace VornEngine;

/// <summary>A way to reach players who are not looking at the game.</summary>
public abstract class CNotificationProvider
{
    public virtual void SetNotification<T>(T data, int triggerInSeconds) where T : INotificationData
    {
        // The pattern also fails for a null Instance, so without a config nothing is logged.
        if (CConfigVorn.Instance is { EnableLogs: true })
            CDebug.Log(string.Create(CultureInfo.InvariantCulture, $"Set Notification in {triggerInSeconds} int time {UtcClock.Now.ToLocalTime().AddSeconds(triggerInSeconds)} data {data}"));
    }

    public abstract void CancelNotificationWithId(int id);

    public abstract void CancelAllNotifications();

    public abstract void OnAppFocus(bool hasFocus);
}
