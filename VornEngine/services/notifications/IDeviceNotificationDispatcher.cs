namespace VornEngine;

/// <summary>Hands notifications to the machine, which tells them when their time has come.</summary>
public interface IDeviceNotificationDispatcher
{
    /// <summary>One with the same id is replaced.</summary>
    /// <param name="orderId">From 1, in the order of their time.</param>
    void Dispatch(CDetailedNotificationDataDevice data, long currentTime, int orderId);

    void OnAppFocus(bool hasFocus);

    /// <summary>Also takes back what is shown.</summary>
    void CancelNotificationWithId(int id);

    void CancelAllNotifications();
}
