/*
 * Shows the way to the daily gifts once they are unlocked, with the time left until midnight. It
 * refreshes at its start, when the last menu has closed and when a new day begins. CDailyRewards
 * lets its window fly out of this button and back, then pulses it.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Leads to the daily gifts and tells when the next one comes.</summary>
public sealed class CDailyRewardsMenuButton : Component
{
    private CPlayer player = null!;
    private CMainMenuManager mainMenuManager = null!;

    [Authored] private Button button = null!;
    [Authored] private CTimeDisplay remainingTime = null!;

    public RectTransform RectTransform => (RectTransform)Transform;

    public void Refresh()
    {
        Object.SetActive(player.DailyRewards.IsUnlock);
        remainingTime.SetTime(CTime.GetSecondsToMidnight(0));
        remainingTime.SetActive(true);
    }

    public void PulseButton() => Transform.DoSmallPunchScaleXY();

    protected override void OnStart() => Refresh();

    private void Ctor(CPlayer player, CMainMenuManager mainMenuManager)
    {
        this.player = player;
        this.mainMenuManager = mainMenuManager;
        // Show, unlike TryAutoShow, lets the player close the window without taking the gift.
        Listen(button.Click, mainMenuManager.DailyRewards.Show);
        Listen(mainMenuManager.OnLastMenuCloseEnd, Refresh);
        Listen(player.OnMidnightTimeRefresh, Refresh);
    }
}
