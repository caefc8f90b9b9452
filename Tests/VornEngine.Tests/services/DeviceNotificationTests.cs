/*
 * Tests when notifications are handed to the machine and how they outlive a restart. The test
 * class is itself the dispatcher, so scheduled mirrors what the machine would show, and now drives
 * the clock. Providers keep their notifications in a file in the lent folders, which is how a
 * second provider learns what the first was given.
 */
using Engine;

namespace VornEngine.Tests;

[Collection("Engine")]
public sealed class DeviceNotificationTests : IDisposable, IDeviceNotificationDispatcher
{
    private readonly LentFolders folders = new();
    private readonly GameRun game = Headless.Start();
    private readonly List<int> scheduled = [];
    private DateTime now = new(2030, 1, 1, 12, 0, 0, DateTimeKind.Utc);

    public DeviceNotificationTests() => UtcClock.Use(() => now);

    public void Dispose()
    {
        game.Dispose();
        folders.Dispose();
    }

    [Fact]
    public void The_machine_gets_what_is_still_to_come_whenever_the_player_leaves_also_after_a_restart()
    {
        var device = new CNotificationProviderDevice(this);
        var notifications = new CNotifications([device]);
        Set(7, 100);
        Set(3, 50);
        Set(7, 50);     // replaces the first, and stays behind the one with the same time
        Set(5, 10);
        Set(1, -1);
        Set(2, 5);
        notifications.CancelDeviceNotification<CNotificationProviderDevice>(2);
        // Nothing reaches the machine while the player is in the game; it all waits for the loss
        // of focus.
        Assert.Empty(scheduled);

        notifications.OnAppFocus(false);
        // 1 was already past and 2 was cancelled. 5 is due after 10 seconds, 3 and 7 both after
        // 50, in the order they were last set.
        Assert.Equal([5, 3, 7], scheduled);
        notifications.OnAppFocus(true);
        // Coming back withdraws everything from the machine, but the provider still knows it.
        Assert.Empty(scheduled);

        now = now.AddSeconds(50);       // those of this very second still come
        // New objects stand for the restart. 5 was due at 10 seconds and is gone; 3 and 7 are due
        // exactly now and are kept.
        new CNotifications([new CNotificationProviderDevice(this)]).OnAppFocus(false);
        Assert.Equal([3, 7], scheduled);

        void Set(int id, int seconds) =>
            notifications.SetNotification<CNotificationProviderDevice, CNotificationDataDevice>(new CNotificationDataDevice(id, $"Title {id}", null, null, null), seconds);
    }

    /// <summary>
    /// One text breaks off in the middle, one lacks the list, and one has an empty entry in it.
    /// </summary>
    [Theory]
    [InlineData("{\"notifications\":[{\"Id\":")]
    [InlineData("{}")]
    [InlineData("{\"notifications\":[null]}")]
    public void A_damaged_file_costs_only_what_was_in_it(string text)
    {
        // The file is written before any provider exists, so its folder may still be missing.
        Directory.CreateDirectory(Folders.Data);
        File.WriteAllText(Path.Combine(Folders.Data, CDeviceNotificationSerializer.FileName), text);
        game.Expect("");
        new CNotificationProviderDevice(this).OnAppFocus(false);
        Assert.Empty(scheduled);
        // Losing the focus also writes the file anew, which replaces the damaged text with an
        // empty list.
        Assert.Equal("{\"notifications\":[]}", File.ReadAllText(Path.Combine(Folders.Data, CDeviceNotificationSerializer.FileName)));
    }

    void IDeviceNotificationDispatcher.Dispatch(CDetailedNotificationDataDevice data, long currentTime, int orderId) => scheduled.Add(data.Id);

    void IDeviceNotificationDispatcher.OnAppFocus(bool hasFocus)
    {
    }

    /// <summary>
    /// An id that is not scheduled is ignored, since Remove then merely returns false.
    /// </summary>
    void IDeviceNotificationDispatcher.CancelNotificationWithId(int id) => scheduled.Remove(id);

    void IDeviceNotificationDispatcher.CancelAllNotifications() => scheduled.Clear();
}
