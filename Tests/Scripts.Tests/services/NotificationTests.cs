using Client;
using Engine;
using ServerData;
using VornEngine;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class NotificationTests
{
    [Fact]
    public void The_title_tells_those_who_look_elsewhere_that_energy_is_full()
    {
        using var game = new TestGame(player => (player.SkipTutorial, player.defaultCurrencies) = (ETutorialSequenceId.RankUp, [new() { id = ECurrencyId.Energy, value = 14 }]));
        var (name, now) = (App.Title, UtcClock.Now);
        UtcClock.Use(() => now);
        game.Run.Focus(false);
        game.Run.Step(2);
        Assert.Equal(name, App.Title);

        now = now.AddHours(1);
        game.Run.Step(2);
        Assert.Equal($"Your energy is full – {name}", App.Title);
        game.Run.Focus(true);
        Assert.Equal(name, App.Title);
    }

    [Fact]
    public void A_later_request_replaces_the_earlier_one_and_equal_times_keep_their_order()
    {
        var pending = new CPendingNotifications();
        pending.Add(CNotificationsManager.EId.FullEnergy, 100);
        pending.Add(CNotificationsManager.EId.DailyReward, 50);
        pending.Add(CNotificationsManager.EId.FullEnergy, 50);
        Assert.Equal([CNotificationsManager.EId.DailyReward, CNotificationsManager.EId.FullEnergy], pending.Notifications.Select(notification => notification.Id));
        Assert.Equal(CNotificationsManager.EId.None, pending.GetLatest(49));
        Assert.Equal(CNotificationsManager.EId.FullEnergy, pending.GetLatest(50));
    }
}
