/*
 * Runs the league screen with its tabs, currencies and markers, and looks in OnUpdate for a league
 * that has been locked. ResolveLeagueEnd then opens the waiting menu if the league has not ended
 * yet, or else asks the server for the final standings and opens the results. closingLeague holds
 * the end time already dealt with, and setting it to 0 lets OnUpdate start over. The opener sets
 * prevMenu, which decides where the way back leads.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player's league: ranking, pass, divisions and respect. Whoever is here when a league ends is led into the next one.</summary>
public sealed class CLeagueMenu : CMenu
{
    private CPlayer player = null!;
    private CServerHits serverHits = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CMainMenuManager menuManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CLeagueClaimer claimer = null!;

    private EMenuId prevMenu;

    /// <summary>The end of the league that is being closed, so that each is closed once.</summary>
    private long closingLeague;

    /// <summary>
    /// The number of pass rewards to claim as last shown. The markers' conditions read this field
    /// and not the player, so it has to be set before they are refreshed.
    /// </summary>
    private int shownWaiting;

    /// <summary>In the order of <see cref="ELeagueMenuTabId"/>.</summary>
    [Authored] private Toggle[] tabs = [];

    [Authored] private Button fightButton = null!;
    [Authored] private ECurrencyId[] currencies = [];

    /// <summary>Beside the divisions, which raise the limits of some.</summary>
    [Authored] private ECurrencyId[] divisionCurrencies = [];

    [Authored] private CImportantMenuMarker passImportantMarker = null!;
    [Authored] private CNoticeMenuMarker passNoticeMarker = null!;

    /// <summary>
    /// Tab ids count from 1 and the array from 0, hence the - 1.
    /// </summary>
    private Toggle PassTab => tabs[(int)ELeagueMenuTabId.LeaguePass - 1];
    private Toggle DivisionTab => tabs[(int)ELeagueMenuTabId.Division - 1];

    public override bool ReturnsFirst => true;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        // The two markers exclude each other: with rewards to claim the number is shown, and the
        // notice has its turn only at 0.
        passImportantMarker.Init(() => shownWaiting > 0, () => shownWaiting);
        passNoticeMarker.Init(() => shownWaiting == 0 && player.NoticeMarkerController.CanShowRefreshLeaguePassRewardsMarker);
        return base.Init(manager);
    }

    /// <param name="menu">Where the way back leads; None leads out of all screens.</param>
    public void TrySetPrevMenu(EMenuId menu) => prevMenu = menu;

    /// <param name="tab">None keeps the tab that was open last.</param>
    public void SetActiveTab(ELeagueMenuTabId tab)
    {
        if (tab != ELeagueMenuTabId.None)
            tabs[(int)tab - 1].IsOn = true;
    }

    public void OpenArena()
    {
        // Whoever came from another menu leaves by Escape. Otherwise the enemy selection opens,
        // with this menu as its way back.
        if (prevMenu != EMenuId.None)
            Escape();
        else
            menuManager.OpenArenaEnemySelectMenu(EMenuId.LeagueMenu);
    }

    /// <summary>Leads to where the player came from. The arena rests between two leagues.</summary>
    public override void GoBack()
    {
        if (prevMenu != EMenuId.None && player.League.IsValid)
            menuManager.OpenMenu<CMenu>(prevMenu);
    }

    /// <summary>Until the results are there, nobody can do anything here.</summary>
    public override void OnOtherMenuClosed(CMenuBase closedMenu)
    {
        if (closedMenu is not CLeagueExpiredMenu)
            return;

        // The waiting menu closes itself at the league's end, but it can also be closed sooner.
        // Then there are no results to show yet, and this menu closes too.
        if (!player.League.IsEnded)
            QueuCloseThisMenu();
        // Without this, OnUpdate would take the league for handled, and the results would not be
        // asked for after the waiting menu has closed.
        closingLeague = 0;
    }

    protected override void MenuOpenStart()
    {
        base.MenuOpenStart();
        // Replaces the currency fields for as long as the menu is open; MenuCloseEnd takes this
        // back.
        ShowCurrencies(DivisionTab.IsOn);
        SeeNews();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        claimer.TryTellMissed(menuManager.OpenLeagueChangeMenu);
    }

    protected override void MenuCloseEnd()
    {
        currencyFieldsManager.CancelCurrencyFieldsOverride();
        base.MenuCloseEnd();
    }

    protected override void OnUpdate()
    {
        if (MenuState != EMenuState.Opened)
            return;

        if (shownWaiting != player.LeaguePassRewards.GetCountRewardsToClaim())
            RefreshMarkers();
        // Comparing end times instead of keeping a flag makes the next league count as new by
        // itself. A player without a division has no league to close.
        if (player.League is { Division: not EDivisionId.None, IsLocked: true, EndTime: var end } && end != closingLeague)
            ResolveLeagueEnd();
    }

    private void ResolveLeagueEnd()
    {
        // Set before the request goes out, or the following frames would send it again while the
        // answer is on its way.
        closingLeague = player.League.EndTime;
        if (player.League.IsEnded)
            SendResultHit();
        else
            menuManager.OpenLeagueExpiredMenu();
    }

    private void SendResultHit() =>
        serverHits.Hit<CGetLeagueResultRequest, CGetLeagueResultResponse>(new(playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(ResultResponse)
            .Go();

    private void ResultResponse(CGetLeagueResultResponse response)
    {
        // The standings have to be in the league before the results menu opens, because that menu
        // reads player.League when it opens.
        player.League.SetupPlayerTransportData(response.FinalStandings);
        if (MenuState == EMenuState.Opened)
            menuManager.OpenLeagueResultsMenu();
        else
            closingLeague = 0;          // the player has left, and will see them next time
    }

    private void ShowCurrencies(bool isDivisionTab) => currencyFieldsManager.OverrideCurrencyFields(isDivisionTab ? divisionCurrencies : currencies);

    private void SeeNews()
    {
        // The marker is hidden before the refresh, so that the refresh already finds the news
        // seen.
        if (PassTab.IsOn)
            player.NoticeMarkerController.HideMarker(EMenuMarkerId.LeaguePassRefreshRewards);
        RefreshMarkers();
    }

    private void RefreshMarkers()
    {
        shownWaiting = player.LeaguePassRewards.GetCountRewardsToClaim();
        passImportantMarker.Refresh();
        passNoticeMarker.Refresh();
    }

    private void Ctor(
        CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CMainMenuManager menuManager, CCurrencyFieldsManager currencyFieldsManager,
        CPersistentMenuManager persistentMenu, CLeagueClaimer claimer)
    {
        this.player = player;
        this.serverHits = serverHits;
        this.playTimeCounter = playTimeCounter;
        this.menuManager = menuManager;
        this.currencyFieldsManager = currencyFieldsManager;
        this.claimer = claimer;
        Listen(fightButton.Click, OpenArena);
        Listen(DivisionTab.Changed, ShowCurrencies);
        // The event's value is not needed, as SeeNews looks at the tab itself.
        Listen(PassTab.Changed, _ => SeeNews());
        foreach (var tab in tabs)
            Listen(tab.Click, persistentMenu.ResetAllMenus);
    }
}
