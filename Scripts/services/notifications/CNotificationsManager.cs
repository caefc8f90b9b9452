using System.Globalization;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>While the player looks at other windows, the title of the game's window tells what has happened: energy is full, a gift is due.</summary>
public sealed class CNotificationsManager : Component
{
    private const int Hour = 3600;

    private readonly CPendingNotifications pending = new();
    private CSettings settings = null!;
    private CQrTranslation translation = null!;
    private CPlayer player = null!;
    private string gameName = "";
    private bool isAway;
    private bool areRemindersSet;
    private EId shown;

    public enum EId
    {
        None,
        OneDayRemind,
        TwoDayRemind,
        FourDaysRemind,
        EightDaysRemind,
        FullEnergy,
        DailyReward,
        Hours12Remind,
        ExpireNoAdsStatusIn4Hours,
    }

    private static long Now => CTime.UnixTimestamp(UtcClock.Now, includeOffset: false);

    /// <summary>The player has connected. Those who stay away are reminded, counted from the start of the game.</summary>
    public void SetSaviorNotification()
    {
        RefreshDailyRewardNotification();
        RefreshExpireNoAdsStatusNotification();
        if (areRemindersSet)
            return;

        areRemindersSet = true;
        Set(EId.Hours12Remind, 12 * Hour);
        Set(EId.OneDayRemind, 24 * Hour);
        Set(EId.TwoDayRemind, 48 * Hour);
        Set(EId.FourDaysRemind, 96 * Hour);
        Set(EId.EightDaysRemind, 192 * Hour);
    }

    public void RefreshDailyRewardNotification()
    {
        var rewards = player.DailyRewards;
        if (rewards.HasClaimedDailyRewardToday && rewards.TryGetNextClaimableDailyReward(out _))
            Set(EId.DailyReward, CTime.UnixTimestamp(rewards.LastDailyRewardClaimedDate.AddDays(1), includeOffset: false) - CTime.UnixTimestamp());
        else
            pending.Remove(EId.DailyReward);
    }

    protected override void OnFocus(bool hasFocus)
    {
        isAway = !hasFocus;
        Show(EId.None);
        pending.RemoveBefore(Now);
    }

    protected override void OnUpdate()
    {
        if (isAway && pending.GetLatest(Now) is var latest && latest != shown)
            Show(latest);
    }

    private void Ctor(CSettings settings, CQrTranslation translation, CPlayer player)
    {
        (this.settings, this.translation, this.player) = (settings, translation, player);
        gameName = App.Title;
        Listen(player.PlayerCurrencies.OnCurrencyChanged, (_, _) => RefreshEnergyNotification());
        Listen(player.NoAdsManager.OnTimeAdded, RefreshExpireNoAdsStatusNotification);
    }

    private void Show(EId id)
    {
        shown = id;
        App.Title = id == EId.None ? gameName : $"{translation.GetText($"Notification.{id}.Title")} – {gameName}";
    }

    private void RefreshEnergyNotification()
    {
        var currencies = player.PlayerCurrencies;
        var max = currencies.GetMaxEnergy();
        var missing = max - currencies.GetValueCurrencyById(ECurrencyId.Energy);
        if (missing > 0)
            Set(EId.FullEnergy, currencies.LastEnergyRefreshTimestamp + (long)CGameValuesConfig.Currencies.GetEnergyRefreshSeconds(max) * missing - CTime.UnixTimestamp());
        else if (!isAway)
            pending.Remove(EId.FullEnergy);         // while the player is away, the news is that it has become full
    }

    private void RefreshExpireNoAdsStatusNotification()
    {
        pending.Remove(EId.ExpireNoAdsStatusIn4Hours);
        var seconds = player.NoAdsManager.EndNoAdsTimeSeconds - CPlayerNoAdsManager.NotificationTimeUntilEndsStatus - CTime.UnixTimestamp();
        if (seconds > 0)
            Set(EId.ExpireNoAdsStatusIn4Hours, seconds);
    }

    private void Set(EId id, long seconds)
    {
        if (!settings.NotificationsEnabled.Value)
            return;

        if (CConfigVorn.Instance is { EnableLogs: true })
            CDebug.Log(string.Create(CultureInfo.InvariantCulture, $"Set Notification in {seconds} int time {CUtils.GetUnixDateTime(Now + seconds)} data {id}"));
        pending.Add(id, Now + seconds);
    }
}
