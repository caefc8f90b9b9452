/*
 * Shows the state of the league and its pass on a button, from a snapshot of the player's data.
 * OnUpdate compares a fresh Look with the snapshot and calls Refresh when something has changed,
 * while ShowTime renews the countdown when the second changes. The markers read the snapshot
 * through the functions given in OnStart, so Refresh stores it before it refreshes them.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Leads from the main menu to the league. It tells how full the pass's tier is, when the league ends and what waits.</summary>
public sealed class CLeagueMenuButton : Component
{
    private CPlayer player = null!;
    /// <summary>
    /// Look returns the same values without names, so the order here and there must agree: a swap
    /// of two bools or two ints would still compile.
    /// </summary>
    private (bool IsUnlocked, bool IsRunning, bool IsOver, int Waiting, int Points, bool HasNews) shown;
    private long shownSecond;

    [Authored] private Button button = null!;
    [Authored] private Button claimPassRewardsButton = null!;
    [Authored] private CTweener claimPulseButton = null!;
    [Authored] private SceneObject lockIcon = null!;
    [Authored] private Slider progressSlider = null!;

    /// <summary>The rest of the time.</summary>
    [Authored] private SceneObject refreshRoot = null!;

    [Authored] private Label timeText = null!;
    [Authored] private CImportantMenuMarker importantMenuMarker = null!;
    [Authored] private CNoticeMenuMarker noticeMarker = null!;

    /// <summary>
    /// An ended league counts as one more thing that waits: 2 rewards and an ended league give 3.
    /// While the arena is locked, the result is 0.
    /// </summary>
    private int Waiting => shown.IsUnlocked ? shown.Waiting + (shown.IsOver ? 1 : 0) : 0;

    protected override void OnStart()
    {
        importantMenuMarker.Init(() => Waiting > 0, () => Waiting);
        noticeMarker.Init(() => Waiting == 0 && shown is { IsUnlocked: true, HasNews: true });
        Refresh();
    }

    protected override void OnUpdate()
    {
        if (shown != Look())
            Refresh();

        if (CTime.UnixTimestamp() != shownSecond)
            ShowTime();
    }

    /// <summary>
    /// An end time of 0 does not count as a league that is over.
    /// </summary>
    private (bool, bool, bool, int, int, bool) Look() =>
        (player.LevelProgress.IsArenaUnlocked, player.League.IsValid, player.League is { EndTime: > 0, IsEnded: true },
        player.LeaguePassRewards.GetCountRewardsToClaim(), player.LeaguePassRewards.CountPoints, player.NoticeMarkerController.CanShowRefreshLeaguePassRewardsMarker);

    private void Refresh()
    {
        shown = Look();
        // Outside a running league the rewards still count for the marker, but the button to claim
        // them is hidden.
        var isClaimable = shown is { IsUnlocked: true, IsRunning: true, Waiting: > 0 };
        lockIcon.SetActive(!shown.IsUnlocked);
        refreshRoot.SetActive(shown is { IsUnlocked: true, IsRunning: true } && !isClaimable);
        // The cast avoids a whole-number division, which would give 0 for a tier partly filled. 30
        // points of 40 give 0.75, and 50 of 40 stop at 1.
        progressSlider.Value = Math.Min(1, (float)shown.Points / player.LeaguePassRewards.CountPointsPerSlot);
        claimPassRewardsButton.Object.SetActive(isClaimable);
        importantMenuMarker.Refresh();
        noticeMarker.Refresh();
        // Refresh also runs for other changes, so a pulse already going is left alone.
        if (isClaimable && !claimPulseButton.IsTweening)
            claimPulseButton.Tween();
        else if (!isClaimable)
            claimPulseButton.Stop();
        ShowTime();
    }

    private void ShowTime()
    {
        shownSecond = CTime.UnixTimestamp();
        // Counts down to the end of the pass, and stays at 0 once that is past.
        timeText.Text = new SVornTimeSpan(Math.Max(0, player.LeaguePassRewards.EndTime - shownSecond), SVornTimeSpan.DefaultFormatTwoParts).GetTime();
    }

    private void Ctor(CPlayer player, CMainMenuManager mainMenuManager)
    {
        this.player = player;
        Listen(button.Click, mainMenuManager.TryOpenLeagueMenu);
        Listen(claimPassRewardsButton.Click, () => mainMenuManager.OpenLeagueMenu(EMenuId.None, ELeagueMenuTabId.LeaguePass));
    }
}
