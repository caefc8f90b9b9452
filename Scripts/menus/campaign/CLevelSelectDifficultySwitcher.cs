/*
 * Moves the campaign map between difficulties with two arrows, each with a marker for the rewards
 * waiting in its direction. Init must run after Ctor, because it hands the menu manager and the
 * marker conditions on. SetDifficulty stores the difficulty and redraws everything that depends on
 * it. An arrow goes through Change, which updates this switcher first and then tells the menu
 * view.
 */
using Engine;

namespace Client;

/// <summary>Leads from one difficulty of the campaign to the next.</summary>
public sealed class CLevelSelectDifficultySwitcher : Component
{
    private CPlayer player = null!;
    private CQrTranslation translation = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CActSelectMenuView menuView = null!;

    [Authored] private Label difficultyText = null!;
    [Authored] private Button leftArrowButton = null!;
    [Authored] private Button rightArrowButton = null!;

    // They count what can be claimed in all easier and in all harder difficulties.
    [Authored] private CImportantMenuMarker previousDifficultyMarker = null!;
    [Authored] private CImportantMenuMarker nextDifficultyMarker = null!;

    private CCampaignDifficulty? currentDifficulty;

    /// <summary>
    /// The difficulty itself knows its predecessor, but the one after it is looked up by Id in the
    /// campaign.
    /// </summary>
    private CCampaignDifficulty? Next => currentDifficulty == null ? null : player.GameModes.Campaign.GetNextDifficulty(currentDifficulty.Id);

    public void Init(CActSelectMenuView menuView)
    {
        this.menuView = menuView;
        // The null-forgiving reads of currentDifficulty are never reached without one, since
        // CountRewards returns 0 before it runs the filter. The current difficulty is in neither
        // count: on the middle one of three, the left marker sums the first and the right marker
        // the third.
        InitMarker(previousDifficultyMarker, () => CountRewards(difficulty => difficulty.Id < currentDifficulty!.Id));
        InitMarker(nextDifficultyMarker, () => CountRewards(difficulty => difficulty.Id > currentDifficulty!.Id));
    }

    public void SetDifficulty(CCampaignDifficulty? difficulty)
    {
        currentDifficulty = difficulty;
        // Runs before the null check, so the markers drop to 0 where there is no difficulty. The
        // text and arrows keep their last state then.
        RefreshMarkers();
        if (difficulty == null)
            return;

        difficultyText.Text = translation.GetDifficultyShortName(difficulty);
        leftArrowButton.Interactable = difficulty.PreviousDifficulty != null;
        rightArrowButton.Interactable = Next != null;
    }

    public void RefreshMarkers()
    {
        previousDifficultyMarker.Refresh();
        nextDifficultyMarker.Refresh();
    }

    private void InitMarker(CImportantMenuMarker marker, Func<int> count)
    {
        marker.SetupDependencies(mainMenuManager);
        // The condition and the number come from the same delegate, so a marker is shown only for
        // a count above 0 while the menu is open.
        marker.Init(() => menuView.IsMenuOpened && count() > 0, count);
    }

    private int CountRewards(Func<CCampaignDifficulty, bool> isCounted) =>
        currentDifficulty == null ? 0 : player.GameModes.Campaign.Difficulties.Where(isCounted).Sum(difficulty => difficulty.GetCountAvailableRewards());

    private void NextDifficulty() => Change(Next);

    private void PreviousDifficulty() => Change(currentDifficulty?.PreviousDifficulty);

    /// <summary>
    /// Null means there is no difficulty in that direction, and nothing changes.
    /// </summary>
    private void Change(CCampaignDifficulty? difficulty)
    {
        if (difficulty == null)
            return;

        SetDifficulty(difficulty);
        menuView.ChangeDifficulty(difficulty);
    }

    /// <summary>
    /// Setting the same difficulty again fetches its name in the new language.
    /// </summary>
    private void RefreshLanguage(CQrTranslation translation) => SetDifficulty(currentDifficulty);

    private void Ctor(CPlayer player, CQrTranslation translation, CMainMenuManager mainMenuManager)
    {
        this.player = player;
        this.translation = translation;
        this.mainMenuManager = mainMenuManager;
        Listen(translation.OnLanguageChanged, RefreshLanguage);
        Listen(rightArrowButton.Click, NextDifficulty);
        Listen(leftArrowButton.Click, PreviousDifficulty);
    }
}
