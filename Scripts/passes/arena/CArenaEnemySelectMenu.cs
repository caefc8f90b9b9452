/*
 * Lists the arena opponents as pooled cards and leads from there to the fight, the defence, the
 * league or a refresh. Opening runs in two steps: MenuOpenStart shows what is already known, and
 * MenuOpenEnd either teaches the defence or asks for opponents if there are none. New opponents
 * come through RefreshEnemies, whose callback resets the timer, swaps the buttons and redraws the
 * cards. Ctor has to run before Init, because Init reads the player and the price factory. The
 * timer's CanFreeRefresh decides between a free refresh and the payment menu.
 */
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The player chooses whom to attack.</summary>
public sealed class CArenaEnemySelectMenu : CMenu
{
    /// <summary>What can be spent in the arena and the league.</summary>
    public static readonly ECurrencyId[] VisibleArenaCurrencies = [ECurrencyId.Hc, ECurrencyId.ArenaEnergy];

    private const EMenuId DefaultReturnMenu = EMenuId.GameModes;
    private const int InitialPoolSize = 10;

    private CPlayer player = null!;
    private CMainMenuManager mainMenuManager = null!;
    private CTooltipManager tooltipManager = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private IPrice.Factory priceFactory = null!;
    private CQrTutorial tutorial = null!;
    private CQrSimplePool<CArenaStageCard> stagesPool = null!;

    [Authored] private Button rankingButton = null!;
    [Authored] private Button defenceButton = null!;
    [Authored] private CImportantMenuMarker leaguePassMarker = null!;
    [Authored] private CArenaWinStreakManager winStreakManager = null!;

    /// <summary>A template.</summary>
    [Authored] private CArenaStageCard stageCardPrefab = null!;

    /// <summary>The list's content.</summary>
    [Authored] private RectTransform stagesRoot = null!;

    /// <summary>In place of the opponents: nobody fights a player without a defence.</summary>
    [Authored] private SceneObject noDefence = null!;

    [Authored] private Button firstDefenceButton = null!;

    /// <summary>Everything about new opponents.</summary>
    [Authored] private SceneObject refreshRoot = null!;

    [Authored] private CArenaRefreshTimer refreshTimer = null!;
    [Authored] private Button refreshEnemiesButton = null!;

    /// <summary>Takes its place once an hour.</summary>
    [Authored] private Button freeRefreshButton = null!;

    [Authored] private Label refreshPriceText = null!;

    /// <summary>
    /// Holds for one visit only: GoBack sets it to the default again after using it.
    /// </summary>
    private EMenuId prevMenu = DefaultReturnMenu;

    private CArena Arena => player.GameModes.Arena;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        winStreakManager.Init(Arena);
        refreshTimer.Init(Arena);
        refreshPriceText.Text = priceFactory.Create(CGameValuesConfig.ArenaConfig.RefreshCurrencyCost).GetPriceText(CCurrencyConfig.ESize.S);
        // The condition is a lambda, so IsActive and the unclaimed rewards are read when the
        // marker asks, not once at Init.
        leaguePassMarker.Init(() => IsActive && player.LeaguePassRewards.HasAnyRewardsToClaim(), player.LeaguePassRewards.GetCountRewardsToClaim);
        return base.Init(manager);
    }

    /// <param name="menu">Where the way back leads; None leaves that as it is.</param>
    public void TrySetPrevMenu(EMenuId menu)
    {
        if (menu != EMenuId.None)
            prevMenu = menu;
    }

    /// <param name="stageIndex">The opponent's number, not the place in the list.</param>
    public void OpenPartySelectMenu(int stageIndex)
    {
        // Without a valid league no party is chosen; the league tooltips get the call instead.
        if (player.League.IsValid)
            mainMenuManager.OpenPartySelectMenuArena(Arena.GetStage(stageIndex), Arena.AttackHeroes);
        else
            tooltipManager.LeagueTooltips.CheckLeague();
    }

    public override void GoBack()
    {
        if (prevMenu == EMenuId.LeagueMenu)
            mainMenuManager.OpenLeagueMenu(EMenuId.None, ELeagueMenuTabId.None);
        else
            mainMenuManager.OpenGameModesMenu();
        // Reset after the branch has read it, so a later visit that names no previous menu leads
        // back to the game modes and not to the league again.
        prevMenu = DefaultReturnMenu;
    }

    protected override void MenuOpenStart()
    {
        winStreakManager.RefreshWinStreak();
        // Exactly one of the two is on: the notice without a defence, the refresh controls with
        // one.
        noDefence.SetActive(!Arena.Defense.IsSet);
        refreshRoot.SetActive(Arena.Defense.IsSet);
        refreshTimer.SetActiveTimer(true);
        ShowRefreshButton();
        // A null or empty Enemies fails the pattern as well. The list then stays without cards
        // until MenuOpenEnd has asked for opponents, and ShowEnemies does not log its error.
        if (Arena is { Defense.IsSet: true, Enemies.Length: > 0 })
            ShowEnemies();
        base.MenuOpenStart();
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        leaguePassMarker.Refresh();
        // Leaves before the currency override and the request, so no opponents are asked for until
        // a defence is set.
        if (!Arena.Defense.IsSet)
        {
            TeachDefence();
            return;
        }

        currencyFieldsManager.OverrideCurrencyFields(VisibleArenaCurrencies);
        // The first opponents are requested as Free whatever the timer's CanFreeRefresh says,
        // since there is nothing to replace yet.
        if (Arena.Enemies is not { Length: > 0 })
            RefreshEnemies(EArenaRefreshPayment.Free);
    }

    protected override void MenuCloseStart()
    {
        // Runs at each close, also when the menu was opened without a defence and MenuOpenEnd
        // never made the override.
        currencyFieldsManager.CancelCurrencyFieldsOverride();
        base.MenuCloseStart();
    }

    protected override void MenuCloseEnd()
    {
        // The cards go back only when closing has ended, so they remain in the list while the menu
        // is closing.
        stagesPool.ReturnAllRunningInstances();
        refreshTimer.SetActiveTimer(false);
        base.MenuCloseEnd();
    }

    /// <summary>Without the lesson the menu's own words have to do.</summary>
    private void TeachDefence()
    {
        if (!tutorial.TryActivateTutorial(ETutorialSequenceId.ArenaDefence, ETutorialTaskId.ArenaDefenceInitText))
            CDebug.LogWarning("Obrana areny ne byla nastavena a tutorial se ne spustil!", ELogCategory.Osk);
    }

    private void TryRefreshEnemies()
    {
        // Both refresh buttons end here, and the flag is read at the click. If the free refresh
        // has become due, it is used even when the paid button was the one pressed. Otherwise the
        // payment menu gets RefreshEnemies as a callback that takes the chosen payment.
        if (refreshTimer.CanFreeRefresh)
            RefreshEnemies(EArenaRefreshPayment.Free);
        else
            mainMenuManager.OpenArenaRefreshEnemiesMenu(RefreshEnemies);
    }

    /// <summary>
    /// Nothing on screen changes here; the cards are redrawn when Arena calls
    /// RefreshEnemiesCallback.
    /// </summary>
    private void RefreshEnemies(EArenaRefreshPayment payment) => Arena.GenerateNewEnemies(priceFactory, payment, RefreshEnemiesCallback);

    /// <summary>Also opponents who came for nothing when the menu opened begin a new hour.</summary>
    private void RefreshEnemiesCallback()
    {
        // Has to come before ShowRefreshButton, which reads the flag that this clears. In the
        // other order the free button would stay on.
        refreshTimer.ResetPreviousData();
        ShowRefreshButton();
        ShowEnemies();
    }

    private void ShowRefreshButton()
    {
        // The two buttons read the same flag with opposite signs, so one of them is on and the
        // other off.
        freeRefreshButton.Object.SetActive(refreshTimer.CanFreeRefresh);
        refreshEnemiesButton.Object.SetActive(!refreshTimer.CanFreeRefresh);
    }

    private void ShowEnemies()
    {
        // Old cards go back first. Otherwise a refresh would add the new opponents to those
        // already shown.
        stagesPool.ReturnAllRunningInstances();
        if (Arena.Enemies is not { Length: > 0 } enemies)
        {
            CDebug.LogError("Pocet enemaku pro Arenu je 0!", ELogCategory.Osk);
            return;
        }

        // The first opponent in array order who is not beaten, so the array has to run from weak
        // to strong for the name to hold. With won flags true, false, false it is the one at place
        // 1. When all are beaten Find gives null and no card is marked as next.
        var weakest = Array.Find(enemies, enemy => !enemy.IsWon);
        for (var i = 0; i < enemies.Length; i++)
        {
            // Looked up by the opponent's own number, which need not equal the place i in the
            // array.
            var stage = Arena.GetStage(enemies[i].Index);
            var card = stagesPool.Get().item;
            // The price shown is the first entry cost, so a stage needs at least one.
            card.Setup(this, enemies[i], stage.CompleteRewards, stage.EntryCosts[0], isNext: enemies[i] == weakest);
            // Puts the card at the opponent's place in the array, in whatever order the pool hands
            // cards out.
            card.Transform.SiblingIndex = i;
        }
    }

    private void OpenArenaDefenceMenu() => mainMenuManager.OpenArenaDefenceMenu(canOpenArenaSelectMenuOnClosedMenu: true, closeCurrentMenu: true);

    /// <summary>
    /// Hands over this menu's Id as the previous menu, unless the league is where the player came
    /// from; then it steps back with Escape.
    /// </summary>
    private void OpenLeagueMenu()
    {
        // It comes back as the previous menu.
        if (prevMenu == EMenuId.LeagueMenu)
            Escape();
        else
            mainMenuManager.OpenLeagueMenu(Id, ELeagueMenuTabId.None);
    }

    private void Ctor(
        CPlayer player, CMainMenuManager mainMenuManager, CTooltipManager tooltipManager,
        IPrice.Factory priceFactory, IObjectInstatiator objectInstatiator, CCurrencyFieldsManager currencyFieldsManager, CQrTutorial tutorial)
    {
        this.player = player;
        this.mainMenuManager = mainMenuManager;
        this.tooltipManager = tooltipManager;
        this.priceFactory = priceFactory;
        this.currencyFieldsManager = currencyFieldsManager;
        this.tutorial = tutorial;
        // Reads stageCardPrefab and stagesRoot, so the authored fields have to be filled before
        // Ctor runs.
        stagesPool = new CQrSimplePool<CArenaStageCard>(stageCardPrefab, InitialPoolSize, objectInstatiator, stagesRoot);
        Listen(rankingButton.Click, OpenLeagueMenu);
        Listen(defenceButton.Click, OpenArenaDefenceMenu);
        Listen(firstDefenceButton.Click, OpenArenaDefenceMenu);
        Listen(refreshEnemiesButton.Click, TryRefreshEnemies);
        Listen(freeRefreshButton.Click, TryRefreshEnemies);
        // Swaps the paid button for the free one when the time runs out while the player is
        // looking at the menu.
        Listen(refreshTimer.OnTimeEnd, ShowRefreshButton);
    }
}
