/*
 * Compares the arena's last refresh with the clock on each update and keeps the countdown text and
 * the CanFreeRefresh flag. The counter reads text and visibility through the lambdas given in
 * Init, so both are set before each Refresh. OnTimeEnd fires once when time is up, and again only
 * after ResetPreviousData has cleared the flag.
 */
using Engine;
using Quellrun.Server;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Counts down to the next opponents who come for nothing.</summary>
public sealed class CArenaRefreshTimer : Component
{
    /// <summary>They are there for the asking.</summary>
    public readonly CEvent OnTimeEnd = new();

    [Authored] private CRefreshTimeCounter timeCounter = null!;

    private CArena? arena;
    private bool isTimerVisible;
    private TimeSpan remainingTime;
    private string timeText = "";

    public bool CanFreeRefresh { get; set; }

    public void Init(CArena arena)
    {
        this.arena = arena;
        timeCounter.Init("Arena.NewOpponents", () => timeText, () => isTimerVisible);
    }

    public void SetActiveTimer(bool isActive) => Object.SetActive(isActive);

    /// <summary>
    /// LastRefreshTime has to have moved on by then, or the next update finds the time over and
    /// sets the flag again.
    /// </summary>
    public void ResetPreviousData() => CanFreeRefresh = false;

    protected override void OnUpdate()
    {
        // Waits until Init has given an arena and a first refresh has happened; 0 means there was
        // none.
        if (arena is not { LastRefreshTime: not 0 })
            return;

        var remaining = arena.LastRefreshTime + CArenaConfig.RefreshTimeMinutes - CTime.UnixTimestamp();
        if (remaining > 0)
            ShowTime(TimeSpan.FromSeconds(remaining));
        else if (!CanFreeRefresh)
            EndTime();
    }

    /// <summary>An hour at most, so the hours are left out.</summary>
    private void ShowTime(TimeSpan remaining)
    {
        // Updates come more often than whole seconds change, so an unchanged time is not drawn
        // again.
        if (isTimerVisible && remaining == remainingTime)
            return;

        (isTimerVisible, remainingTime) = (true, remaining);
        // Total minutes, so a full hour gives 60 and 0 instead of 0 and 0; 65 seconds give 1 and
        // 5.
        timeText = $"{CNumbers.Get((int)remaining.TotalMinutes)}m {CNumbers.Get(remaining.Seconds)}s";
        timeCounter.Refresh();
    }

    private void EndTime()
    {
        (CanFreeRefresh, isTimerVisible) = (true, false);
        timeCounter.Refresh();
        OnTimeEnd.Invoke();
    }
}
