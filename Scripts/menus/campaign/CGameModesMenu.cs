using Engine;
using VornEngine;

namespace Client;

/// <summary>The player chooses between campaign, dungeons and arena.</summary>
public sealed class CGameModesMenu : CMenu
{
    [Authored] private CGameModeButton[] gameModeButtons = [];

    /// <summary>Leads beginners to the campaign.</summary>
    [Authored] private CPulseItem campaignDoublePulse = null!;

    /// <summary>Points at the campaign while a beginner's mission leads there.</summary>
    [Authored] private SceneObject navigationArrow = null!;

    private CPlayer player = null!;

    /// <summary>Something may have been claimed, or a mode has opened.</summary>
    public void RefreshButtonsMarkers()
    {
        foreach (var button in gameModeButtons)
            button.RefreshAvailableMode();
    }

    protected override void MenuOpenStart()
    {
        RefreshButtonsMarkers();
        navigationArrow.SetActive(player.ProgressionQuests.CanShowTutorialArrowForCompleteStageProgressionQuest());
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        RefreshButtonsMarkers();
        campaignDoublePulse.Refresh();
    }

    protected override void MenuCloseStart()
    {
        base.MenuCloseStart();
        RefreshButtonsMarkers();
    }

    private void Ctor(CPlayer player, CPulseItemsManager pulseItemsManager)
    {
        this.player = player;
        campaignDoublePulse.Init(() => MenuState == EMenuState.Opened && player.LevelProgress.NavigateToCampaign, pulseItemsManager);
    }
}
