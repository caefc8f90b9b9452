using Engine;

namespace Client;

/// <summary>
/// The main menu, from which every way begins. It opens and closes the screens, shows their names and the way back, and hides
/// its own scene while a screen covers it. Each subject has its screens' openers in a part of this class, beside the screens
/// themselves.
/// </summary>
public sealed partial class CMainMenuManager : CQrMenuManager
{
    private CQrTranslation translation = null!;
    private CPlayer player = null!;
    private CTooltipManager tooltipManager = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CMainMenuCamera mainMenuCamera = null!;
    private CAudioController audioController = null!;
    private CAnalytics analytics = null!;
    private CPoolManager poolManager = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CQrFirebaseCrashlytics crashlytics = null!;

    /// <summary>The name of the open menu, with the way back.</summary>
    [Authored] private CMenuInfo menuInfo = null!;

    [Authored] private CCloseActiveMenu closeButton = null!;
    [Authored] private CMainMenuHud hud = null!;
    [Authored] private CPlayerProgressViewer playerProgress = null!;

    public CMenuInfo MenuInfo => menuInfo;
    public CCloseActiveMenu CloseButton => closeButton;
    public CMainMenuHud Hud => hud;
    public CPlayerProgressViewer PlayerProgress => playerProgress;
    public CPlayTimeRewardsButton PlayTimeRewardsButton => hud.PlayTimeRewardsButton;

    public override void Init()
    {
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.MainMenuSceneInitializing);
        poolManager.SetupMenuPools();
        audioController.PlayMainMenuMusic();
        player.AwaitsFightResult = false;
        base.Init();
        SetUpGifts();
        SetUpLessons();
        TurnOnPlayerMenus();
        TryShowTutorial();
        SetActivePlayArrow(true);
        analytics.FirstTimeGameProgress(CAnalytics.EFirstTimeGameProgress.MainMenuLoaded);
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.MainMenuSceneInitialized);
    }

    /// <summary>Shows the player's name, level and experience.</summary>
    public void ShowPlayerInfo(bool show) => hud.ShowPlayerInfo(show);

    /// <summary>Shows the player's level for a moment, also over a screen.</summary>
    public void ShowPlayerLevelProgress() => playerProgress.Show();

    /// <summary>What the player has missed while the game was hidden does not count as played.</summary>
    protected override void OnFocus(bool hasFocus) => CountPlayTime(hasFocus, "focus");

    protected override void OnPause(bool isPaused) => CountPlayTime(!isPaused, "activity");

    private void CountPlayTime(bool isPlaying, string reason)
    {
        crashlytics.Log($"Main menu, {reason}: {isPlaying}");
        playTimeCounter.SetActiveCalculatedPlayTime(isPlaying);
    }

    /// <summary>The one way in which screens are opened here.</summary>
    /// <param name="handOver">Gives the screen what it is about, before it shows.</param>
    /// <param name="hidesPlayer">For windows. Screens of full size always do so.</param>
    private void Open<T>(EMenuId id, Action<T>? handOver = null, bool closeCurrent = false, bool hidesPlayer = false) where T : CMenu
    {
        OpenMenu<T>(id, menu => handOver?.Invoke(menu!), closeCurrent: closeCurrent);
        if (hidesPlayer)
            ShowPlayerInfo(false);
    }

    /// <summary>Opens something, or tells from which level on it opens.</summary>
    private void OpenFromLevel(int level, bool isUnlocked, Action open)
    {
        if (isUnlocked)
            open();
        else
            OpenNotEnoughPlayerLevelMenu(level);
    }

    private void Ctor(
        CQrTranslation translation, CPlayer player, CTooltipManager tooltipManager, CPersistentMenuManager persistentMenuManager, CMainMenuCamera mainMenuCamera,
        CAudioController audioController, CAnalytics analytics, CTimeController timeController, CInputActions inputActions, CDialogController dialogController,
        CPoolManager poolManager, CPlayTimeCounter playTimeCounter, CQrFirebaseCrashlytics crashlytics)
    {
        this.translation = translation;
        this.player = player;
        this.tooltipManager = tooltipManager;
        this.persistentMenuManager = persistentMenuManager;
        this.mainMenuCamera = mainMenuCamera;
        this.audioController = audioController;
        this.analytics = analytics;
        this.dialogController = dialogController;
        this.poolManager = poolManager;
        this.playTimeCounter = playTimeCounter;
        this.crashlytics = crashlytics;

        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.LoadMainMenuSceneDone);
        timeController.SetInitialMenuTimescale();
        Listen(OnLastMenuCloseEnd, ReturnToScene);
        Listen(OnMenuClosedCallback, MenuClosedAction);
        Listen(persistentMenuManager.OnAddedMenu, TurnOnPlayerMenus);
        Listen(player.NoticeMarkerController.OnInitialized, RefreshAllMarkers);
        Listen(player.OnMidnightTimeRefresh, RefreshAllMarkers);
        Listen(inputActions.Menu.Cancel.Started, OnEscape);
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.MainMenuSceneInjected);
    }
}
