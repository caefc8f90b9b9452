/*
 * Plans device notifications for absent players: fixed reminders, and others computed from energy,
 * the daily reward and the no-ads time. The planning methods go through Set, which builds text
 * keys from an EId, and on to SetDeviceNotification, where the player's setting is checked. The
 * constructor ties the energy and no-ads refreshes to the player's events, while the rest wait for
 * a caller.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>What the game reminds its players of while they look elsewhere, and when.</summary>
public sealed class CQrNotifications : CNotifications
{
    private const string SmallIconName = "icon_small";
    private const int Hour = 3600;

    private readonly Dictionary<EIconId, string> imagePaths = new() { [EIconId.Default] = "notification_icon" };
    private readonly CSettings settings;
    private readonly CQrTranslation translation;
    private readonly CPlayer player;
    private bool hasFocus = true;

    public CQrNotifications(CNotificationProviderDevice device, CSettings settings, CQrTranslation translation, CPlayer player) : base([device])
    {
        (this.settings, this.translation, this.player) = (settings, translation, player);
        player.PlayerCurrencies.OnCurrencyChanged.AddListener((_, _) => RefreshEnergyNotification());
        player.NoAdsManager.OnTimeAdded.AddListener(RefreshExpireNoAdsStatusNotification);
    }

    /// <summary>
    /// The number serves as the device notification's id and the name goes into the text keys, as
    /// in Notification.OneDayRemind.Title, so renaming a member changes the texts looked up.
    /// </summary>
    public enum EId
    {
        None = 0,
        Test = 1,
        OneDayRemind = 2,
        TwoDayRemind = 3,
        FourDaysRemind = 4,
        EightDaysRemind = 5,
        WelcomeRewards = 6,
        FullEnergy = 7,
        DailyReward = 8,
        Hours12Remind = 9,
        ExpireNoAdsStatusIn4Hours = 10,
    }

    public enum EIconId
    {
        Default = 0,
    }

    /// <summary>For those who stay away.</summary>
    public void SetSaviorNotification()
    {
        // This text key starts with a digit, which no enum name can, so it is passed separately.
        Set(EId.Hours12Remind, 12 * Hour, "12HoursRemind");
        Set(EId.OneDayRemind, 24 * Hour);
        Set(EId.TwoDayRemind, 48 * Hour);
        Set(EId.FourDaysRemind, 96 * Hour);
        Set(EId.EightDaysRemind, 192 * Hour);
    }

    public void SetWelcomeRewardNotification2(int triggerInSeconds) => Set(EId.WelcomeRewards, triggerInSeconds);

    /// <summary>
    /// Plans only the fixed reminders anew; the others return when their own refresh runs.
    /// </summary>
    public void ResetNotifications()
    {
        CancelAllNotifications();
        SetSaviorNotification();
    }

    public void RefreshEnergyNotification()
    {
        var currencies = player.PlayerCurrencies;
        var max = currencies.GetMaxEnergy();
        // With 3 points missing, 300 seconds per point and the last refresh 100 seconds ago, the
        // trigger is 900 - 100 = 800 seconds from now.
        var missing = max - currencies.GetValueCurrencyById(ECurrencyId.Energy);
        if (missing > 0)
            Set(EId.FullEnergy, currencies.LastEnergyRefreshTimestamp + (long)CGameValuesConfig.Currencies.GetEnergyRefreshSeconds(max) * missing - CTime.UnixTimestamp());
        else if (hasFocus)
            CancelDynamicDeviceNotification((int)EId.FullEnergy);        // while the player is away, the news is that it has become full
    }

    public void RefreshDailyRewardNotification()
    {
        var rewards = player.DailyRewards;
        if (rewards.HasClaimedDailyRewardToday && rewards.TryGetNextClaimableDailyReward(out _))
            Set(EId.DailyReward, CTime.UnixTimestamp(rewards.LastDailyRewardClaimedDate.AddDays(1), includeOffset: false) - CTime.UnixTimestamp());
        else
            CancelDynamicDeviceNotification((int)EId.DailyReward);
    }

    public void RefreshExpireNoAdsStatusNotification()
    {
        // Comes first so that an older plan goes even when the new time has passed and nothing is
        // set below.
        CancelDynamicDeviceNotification((int)EId.ExpireNoAdsStatusIn4Hours);
        var seconds = player.NoAdsManager.EndNoAdsTimeSeconds - CPlayerNoAdsManager.NotificationTimeUntilEndsStatus - CTime.UnixTimestamp();
        if (seconds > 0)
            Set(EId.ExpireNoAdsStatusIn4Hours, seconds);
    }

    public override void OnAppFocus(bool hasFocus)
    {
        // Must run before the field changes: on leaving with full energy hasFocus is still true,
        // so an outdated plan is cancelled. After the assignment it would be kept.
        if (!hasFocus)
            RefreshEnergyNotification();
        this.hasFocus = hasFocus;
        base.OnAppFocus(hasFocus);
    }

    /// <summary>
    /// Texts are looked up at planning time, so a later change of language does not reach them.
    /// </summary>
    public void SetDeviceNotificationLocalized(int triggerInSeconds, string titleKey, string bodyKey, int notificationId, EIconId iconId) =>
        SetDeviceNotification(triggerInSeconds, translation.GetText(titleKey), translation.GetText(bodyKey), notificationId, iconId);

    /// <summary>Players can switch new ones off. What waits already still comes.</summary>
    public void SetDeviceNotification(int triggerInSeconds, string title, string body, int notificationId, EIconId iconId)
    {
        if (settings.NotificationsEnabled.Value)
            SetNotification<CNotificationProviderDevice, CNotificationDataDevice>(
                new CNotificationDataDevice(notificationId, title, body, SmallIconName, GetImageName(iconId)), triggerInSeconds);
    }

    public void CancelDynamicDeviceNotification(int notificationId) => CancelDeviceNotification<CNotificationProviderDevice>(notificationId);

    /// <summary>
    /// The fallback is read on each call, so the Default entry must exist even when another icon is
    /// found.
    /// </summary>
    public string GetImageName(EIconId iconId) => imagePaths.GetValueOrDefault(iconId, imagePaths[EIconId.Default]);

    /// <param name="texts">What its texts are called; none for its own name.</param>
    private void Set(EId id, long seconds, string? texts = null) => SetDeviceNotificationLocalized(
        (int)seconds, $"Notification.{texts ?? id.ToString()}.Title", $"Notification.{texts ?? id.ToString()}.Content", (int)id, EIconId.Default);
}
