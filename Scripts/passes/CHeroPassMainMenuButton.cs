/*
 * Keeps the hero pass button of the main menu up to date by polling. On each update Look takes a
 * snapshot of the player's state, and RefreshData redraws only when it differs from the one in
 * shown; the time left in the season is written anew when the second changes. The markers read
 * shown instead of the player, so they agree with the rest of the button. Both buttons lead to
 * TryOpenBattlePassMenu.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Leads from the main menu to the hero pass. It tells how far the present tier is, when the season ends and what waits.</summary>
public sealed class CHeroPassMainMenuButton : Component
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager mainMenuManager = null!;
    /// <summary>
    /// Tuples compare by value, so a change in any of the four causes a redraw. Whatever else
    /// RefreshData comes to depend on must be added here and in Look, or its change alone won't be
    /// noticed.
    /// </summary>
    private (bool IsUnlocked, int Waiting, int Points, bool HasNews) shown;
    private long shownSecond;

    [Authored] private Button openBattlePassMenuButton = null!;
    [Authored] private Button claimRewardsButton = null!;
    [Authored] private Image icon = null!;
    [Authored] private Material lockedMaterial = null!;
    [Authored] private SceneObject lockIconRoot = null!;
    [Authored] private Slider progressSlider = null!;
    [Authored] private Label remainingTimeToRefreshSeasonText = null!;
    [Authored] private CTweener pulseClaimButtonTweener = null!;
    [Authored] private CImportantMenuMarker importantMenuMarker = null!;
    [Authored] private CNoticeMenuMarker noticeMenuMarker = null!;

    private bool IsUnlocked => player.LevelProgress.IsHeroPassUnlocked;
    /// <summary>
    /// Rewards and finished quests are added up: 2 rewards and 3 quests make the marker show 5.
    /// </summary>
    private int Waiting => player.BattlePass.HeroPassRewards.GetCountRewardsToClaim() + player.BattlePass.HeroPassQuests.GetCountCompletedQuests();
    /// <summary>
    /// Both patterns are false for a null controller, so there is no news then.
    /// </summary>
    private bool HasNews => player.NoticeMarkerController is { CanShowNewDailyHeroPassQuestsMarker: true } or { CanShowRefreshHeroPassRewardsMarker: true };

    protected override void OnStart()
    {
        importantMenuMarker.Init(() => shown is { IsUnlocked: true, Waiting: > 0 }, () => shown.Waiting);
        // News gives way to what can be claimed: this marker needs Waiting to be 0, the one above
        // needs it to be more, so they never show together.
        noticeMenuMarker.Init(() => shown is { IsUnlocked: true, Waiting: 0, HasNews: true });
        RefreshData();
    }

    protected override void OnUpdate()
    {
        if (shown != Look())
            RefreshData();

        if (CTime.UnixTimestamp() != shownSecond)
            UpdateTimeToRefreshSeason();
    }

    private (bool, int, int, bool) Look() => (IsUnlocked, Waiting, player.BattlePass.HeroPassRewards.CountPoints, HasNews);

    private void RefreshData()
    {
        // Must come first, since the markers refreshed below read it.
        shown = Look();
        icon.Material = shown.IsUnlocked ? null : lockedMaterial;
        lockIconRoot.SetActive(!shown.IsUnlocked);
        // The cast keeps the fraction: 30 points of 100 give 0.3. More points than one slot takes,
        // say 150 of 100, would give 1.5 and are held at 1.
        progressSlider.Value = Math.Min(1, (float)shown.Points / player.BattlePass.HeroPassRewards.CountPointsPerSlot);
        importantMenuMarker.Refresh();
        noticeMenuMarker.Refresh();

        var isClaimable = shown.IsUnlocked && player.BattlePass.HeroPassRewards.HasAnyRewardsToClaim();
        // The slider and the claim button exclude each other, and a locked pass shows neither.
        // Finished quests count for the marker but don't bring up the claim button.
        progressSlider.Object.SetActive(shown.IsUnlocked && !isClaimable);
        claimRewardsButton.Object.SetActive(isClaimable);
        // A refresh may come while the button is pulsing; the test keeps it from starting the
        // tween again.
        if (isClaimable && !pulseClaimButtonTweener.IsTweening)
            pulseClaimButtonTweener.Tween();
        else if (!isClaimable)
            pulseClaimButtonTweener.Stop();
    }

    private void UpdateTimeToRefreshSeason()
    {
        shownSecond = CTime.UnixTimestamp();
        var time = new SVornTimeSpan(player.HeroPassSeason.GetRemainingTimeToRefreshIsSeconds(), SVornTimeSpan.DefaultFormatTwoParts).GetTime();
        remainingTimeToRefreshSeasonText.Text = translation.GetText("HeroPass.RefreshSeasonMainMenu", time);
    }

    private void TryOpenBattlePassMenu()
    {
        if (IsUnlocked)
            mainMenuManager.OpenHeroPassMenu(EHeroPassMenuTab.PassRewards);
        else
            mainMenuManager.OpenNotEnoughPlayerLevelMenu(CPlayerLevelConfig.HeroPassUnlockPlayerLevel);
    }

    private void Ctor(CPlayer player, CQrTranslation translation, CMainMenuManager mainMenuManager)
    {
        this.player = player;
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        Listen(openBattlePassMenuButton.Click, TryOpenBattlePassMenu);
        Listen(claimRewardsButton.Click, TryOpenBattlePassMenu);
    }
}
