using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Counts how long the player has played today, while the game has the focus. Nearly every request carries it.</summary>
public sealed class CPlayTimeCounter : Component
{
    /// <summary>No frame takes so many seconds: the machine has slept, though the game kept the focus.</summary>
    private const int Sleep = 60;

    /// <summary>The game has got the focus back.</summary>
    public new readonly CEvent OnFocus = new();

    private CQrFirebaseCrashlytics crashlytics = null!;
    private CServerHits serverHits = null!;
    private CPlayer player = null!;
    private long totalPlayTime;

    /// <summary>Everything up to this unix second is in the total.</summary>
    private long lastStartCountTime;

    private bool isEnableCalculateTime;

    /// <summary>The server has told today's play time.</summary>
    public bool IsInited { get; private set; }

    public void SetDependencies(CPlayer player) => this.player = player;

    public void SetupPlayTime(long playTime)
    {
        IsInited = true;
        // Who looks elsewhere while the game loads does not play yet.
        SetEnableCalculateTime(App.HasFocus);
        Begin(playTime);
    }

    public void SetEnableCalculateTime(bool isEnabled)
    {
        isEnableCalculateTime = isEnabled;
        if (isEnabled)
            lastStartCountTime = CTime.UnixTimestamp();
    }

    /// <summary>Of today only, whatever the name says.</summary>
    public long GetTotalPlayTimeSeconds()
    {
        if (TakeElapsedTime() is not 0 and var elapsed)
        {
            totalPlayTime += elapsed;
            crashlytics.SetTime(totalPlayTime);
        }
        return totalPlayTime;
    }

    /// <summary>A new day begins.</summary>
    public void ResetProgress()
    {
        Begin(0);
        player.PlayTimeRewards.ResetRewardsProgress();
    }

    /// <returns>False once midnight has passed. An earlier day, as after a clock that was ahead, is no new one.</returns>
    public bool CheckCurrentDay() => player.EnterDay >= CTime.GetCurrentDay(0);

    /// <summary>The game gets or loses the focus.</summary>
    public void SetActiveCalculatedPlayTime(bool isActive)
    {
        if (!IsInited)
            return;

        if (isActive)
        {
            if (!CheckCurrentDay())
                Run(RefreshDay());
            OnFocus.Invoke();
        }
        else
        {
            SendPlayTimeToServer();
        }
        SetEnableCalculateTime(isActive);
    }

    public void SendPlayTimeToServer() =>
        serverHits.Hit<CTodayPlayTimeHitRequest, CPlayTimeHitResponse>(new CTodayPlayTimeHitRequest(GetTotalPlayTimeSeconds())).Go();

    /// <summary>So that only a sleep leaves a gap.</summary>
    protected override void OnUpdate() => GetTotalPlayTimeSeconds();

    private void Ctor(CServerHits serverHits, CQrFirebaseCrashlytics crashlytics)
    {
        this.serverHits = serverHits;
        this.crashlytics = crashlytics;
    }

    private void Begin(long playTime)
    {
        totalPlayTime = playTime;
        lastStartCountTime = CTime.UnixTimestamp();
    }

    /// <summary>Time that runs over midnight belongs to no day.</summary>
    private long TakeElapsedTime()
    {
        if (!isEnableCalculateTime || !CheckCurrentDay())
            return 0;

        var now = CTime.UnixTimestamp();
        var elapsed = now - lastStartCountTime;
        lastStartCountTime = now;
        return elapsed is > 0 and <= Sleep ? elapsed : 0;
    }

    private IEnumerator RefreshDay()
    {
        yield return Wait.EndOfFrame;
        player.TryRefreshMidnightTime();
    }
}
