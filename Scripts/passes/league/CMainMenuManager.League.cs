/*
 * Opens the menus that belong to the league and the arena. What a menu has to know is handed over
 * in a callback to Open. The league menu is reached from the main menu through a check of the
 * player's level, and the enemy selection through a check that the league is running.
 */
using ServerData;

namespace Client;

public partial class CMainMenuManager
{
    /// <summary>
    /// Coming from the main menu there is no way back to keep and no tab to prefer, hence None
    /// twice.
    /// </summary>
    public void TryOpenLeagueMenu() => OpenFromLevel(
        CPlayerLevelConfig.ArenaUnlockedPlayerLevel, player.LevelProgress.IsArenaUnlocked, () => OpenLeagueMenu(EMenuId.None, ELeagueMenuTabId.None));

    /// <param name="prevMenu">Where closing leads back to.</param>
    /// <param name="activeTabId">None keeps the tab that was open last.</param>
    public void OpenLeagueMenu(EMenuId prevMenu, ELeagueMenuTabId activeTabId) =>
        Open<CLeagueMenu>(EMenuId.LeagueMenu, menu =>
        {
            // Set even when it is None, because the menu keeps the value from its last opening and
            // would otherwise lead back to an old place.
            menu.TrySetPrevMenu(prevMenu);
            menu.SetActiveTab(activeTabId);
        }, closeCurrent: true);

    /// <summary>The league is locked: its results are not known yet.</summary>
    public void OpenLeagueExpiredMenu() => Open<CLeagueExpiredMenu>(EMenuId.LeagueExpiredMenu);

    /// <summary>
    /// The final standings must be in player.League by now, because the menu reads the players from
    /// there when it opens.
    /// </summary>
    public void OpenLeagueResultsMenu() => Open<CLeagueResultsMenu>(EMenuId.LeagueResultsMenu);

    public void OpenLeagueChangeMenu(EDivisionId oldDivision, EDivisionId newDivision) =>
        Open<CLeagueChangeMenu>(EMenuId.LeagueChangedMenu, menu => menu.Setup(oldDivision, newDivision));

    public void OpenLeagueRewardsMenu() => Open<CLeagueRewardsMenu>(EMenuId.LeagueRewardsMenu);

    /// <param name="competitor">With the details.</param>
    public void OpenCompetitionDetailMenu(CCompetitionPlayer competitor) => Open<CCompetitionDetailMenu>(EMenuId.CompetitionDetailMenu, menu => menu.Setup(competitor));

    /// <param name="prevMenu">Where closing leads back to.</param>
    public void OpenArenaEnemySelectMenu(EMenuId prevMenu)
    {
        // Between two leagues no menu opens, and the league tooltips are asked to check instead.
        // When the selection does open, the current menu closes, so prevMenu is what preserves the
        // way back.
        if (player.League.IsValid)
            Open<CArenaEnemySelectMenu>(EMenuId.ArenaEnemySelectMenu, menu => menu.TrySetPrevMenu(prevMenu), closeCurrent: true);
        else
            tooltipManager.LeagueTooltips.CheckLeague();
    }

    public void OpenArenaDefenceMenu(bool canOpenArenaSelectMenuOnClosedMenu, bool closeCurrentMenu) =>
        Open<CArenaDefenceMenu>(EMenuId.ArenaDefenceMenu, menu => menu.Init(canOpenArenaSelectMenuOnClosedMenu), closeCurrentMenu);

    public void OpenArenaRefreshEnemiesMenu(Action<EArenaRefreshPayment> onSuccessPaymentAction) =>
        Open<CRefreshArenaEnemiesMenu>(EMenuId.RefreshArenaEnemiesMenu, menu => menu.Setup(onSuccessPaymentAction));
}
