/*
 * Holds what a notification says, fixed from construction on; the derived class adds the moment at
 * which it is due.
 */
namespace VornEngine;

public class CNotificationDataDevice(int id, string? title, string? body, string? smallIconName, string? largeIconName) : INotificationData
{
    public int Id { get; } = id;
    public string? Title { get; } = title;
    public string? Body { get; } = body;
    public string? SmallIconName { get; } = smallIconName;
    public string? LargeIconName { get; } = largeIconName;

    /// <summary>
    /// CNotificationProvider puts this text into its log line when such a notification is set.
    /// </summary>
    public override string ToString() =>
        $"{nameof(Id)}: {Id}, {nameof(Title)}: {Title}, {nameof(Body)}: {Body}, {nameof(SmallIconName)}: {SmallIconName}, {nameof(LargeIconName)}: {LargeIconName}";
}

/// <summary>Also knows when its time comes.</summary>
/// <param name="triggerEpochTime">In unix seconds, by the clock of this machine.</param>
public sealed class CDetailedNotificationDataDevice(int id, string? title, string? body, string? smallIconName, string? largeIconName, long triggerEpochTime)
    : CNotificationDataDevice(id, title, body, smallIconName, largeIconName)
{
    /// <summary>
    /// CNotificationProviderDevice adds the delay to the present time: set at 1000 with a delay of
    /// 60, this is 1060. CPendingDeviceNotifications sorts by it.
    /// </summary>
    public long TriggerEpochTime { get; } = triggerEpochTime;

    public override string ToString() => $"{base.ToString()}, {nameof(TriggerEpochTime)}: {TriggerEpochTime}";
}
