using ServerData;
using VornEngine;

namespace Client;

/// <summary>What begins anew each day, in UTC.</summary>
public sealed partial class CPlayer
{
    /// <summary>Between two popups that open by themselves, in seconds.</summary>
    public const int PopupCooldown = 900;

    /// <summary>The new day has begun. The daily rewards follow right after it.</summary>
    public readonly CEvent OnMidnightTimeRefresh = new();

    private bool isWaitingForRefreshMidnightTime;
    private long popupAvailableTime;

    /// <summary>The day that the player's state belongs to.</summary>
    public int EnterDay { get; private set; }

    /// <summary>The server knows how a fight went. The wallet here gets the rewards when the player sees them, and has them in the main menu.</summary>
    public bool AwaitsFightResult { get; set; }

    public bool CanShowPopup => popupAvailableTime < CTime.UnixTimestamp();

    /// <summary>The old day still owes the player something. A new one would bring it a second time, or take it from him.</summary>
    private bool IsDayUnsettled => adsManager.IsAdProcessingOverlayActive || purchasing.IsPurchaseRunning || AwaitsFightResult;

    public void DepletePopupTimer() => popupAvailableTime = CTime.UnixTimestamp() + PopupCooldown;

    /// <summary>Asks the server for the new day, if there is one and the old one is settled.</summary>
    /// <returns>False if the server has not been asked now. Then the callback never runs.</returns>
    public bool TryRefreshMidnightTime(Action? callback = null)
    {
        var today = CTime.GetCurrentDay(0);
        if (EnterDay >= today || isWaitingForRefreshMidnightTime || IsDayUnsettled)
            return false;

        isWaitingForRefreshMidnightTime = true;
        playTimeCounter.ResetProgress();
        EnterDay = today;
        serverHits.Hit<CMidnightTimeInfoRequest, CMidnightTimeInfoResponse>(new CMidnightTimeInfoRequest(), serverWaitingScreenToken)
            .SuccessCallback(response => BeginDay(today, response, callback))
            .Go();
        return true;
    }

    private void BeginDay(int day, CMidnightTimeInfoResponse response, Action? callback)
    {
        BattlePass.TryBeginSeason();
        BattlePass.HeroPassQuests.SetupTransportData(response.HeroPassQuests);
        TreasureMap.ResetProgress();
        GrandRitual.ResetProgress();
        PlayTimeRewards.ResetRewardsProgress();
        Quests.SetupTransportData(response.PlayerQuests);
        LevelProgress.ClaimGifts(LevelProgress.Level);      // the server's wallet has them already
        PlayerCurrencies.SetupTransportData(response.PlayerCurrencies, CAnalytics.ECurrencyChangedSource.MidnightRefreshCurrencies, 0);
        EnterDay = day;
        callback?.Invoke();
        OnMidnightTimeRefresh.Invoke();
        DailyRewards.SetupTransportData(response.DailyRewards.LastDailyRewardClaimed, response.DailyRewards.LastDailyRewardClaimedDate);
        isWaitingForRefreshMidnightTime = false;
    }
}
