using Engine;

namespace Client;

/// <summary>Tells the game's notifications whether the player looks at the game, and lets others refresh them.</summary>
public sealed class CNotificationsManager : Component
{
    private CQrNotifications notifications = null!;
    private bool notificationsAreSet;

    /// <summary>Those who stay away are reminded, counted from the start of the game.</summary>
    public void SetSaviorNotification()
    {
        if (notificationsAreSet)
            return;

        notificationsAreSet = true;
        notifications.SetSaviorNotification();
    }

    public void RefreshDailyRewardNotification() => notifications.RefreshDailyRewardNotification();

    protected override void OnFocus(bool hasFocus) => notifications.OnAppFocus(hasFocus);

    /// <summary>Whoever quits looks elsewhere, too, and the next start knows what was planned.</summary>
    protected override void OnQuit() => notifications.OnAppFocus(false);

    private void Ctor(CQrNotifications notifications) => this.notifications = notifications;
}
