using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>The menus of a fight: the pause, the result and what follows from it. The back key pauses the fight and lets it go on.</summary>
public class CGameMenuManager : CQrMenuManager
{
    private const float PanelMoveDelay = 0.1f;
    private const float PanelMoveDuration = 0.5f;
    private const float CurtainAlpha = 0.7f;
    private const float CurtainSeconds = 0.7f;

    /// <summary>Where the currency bar comes to when there is a result. Before, it is above the screen.</summary>
    [Authored] private float shownTopPanelPosition;

    [Authored] private CDefeatTableHint defeatTableHint = null!;
    [Authored] private CCompleteTaskTable? completeTaskTable;

    /// <summary>Darkens the end of the very first fight.</summary>
    [Authored] private Image tutorialCurtain = null!;

    private CGameplayCamera camera = null!;
    private CPersistentMenuManager persistentMenuManager = null!;
    private CSceneManager sceneManager = null!;
    private CHud hud = null!;
    private CCurrencyFieldsManager currencyFieldsManager = null!;
    private CPlayer player = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CQrFirebaseCrashlytics crashlytics = null!;

    /// <summary>Menus that leave nothing of the fight to be seen.</summary>
    private int countOpaqueMenus;

    private Routine? pausing;
    private bool isFightOver;

    /// <summary>Tells what the player has completed in the fight.</summary>
    public CCompleteTaskTable? CompleteTaskTable => completeTaskTable;

    public override void Initialize()
    {
        base.Initialize();
        currencyFieldsManager.Initialize();
    }

    public void OpenPauseMenu()
    {
        if (pausing is not { IsDone: false })
            pausing = Run(Pause());
    }

    /// <summary>Gives the player what the fight has earned, and shows it.</summary>
    public virtual void OpenFightResultMenu(CFightOutcome outcome)
    {
        currencyFieldsManager.OverrideCurrencyFields(
            ECurrencyId.Hc, player.CurrentFightInfo.PlayerGameMode == EGameMode.Arena ? ECurrencyId.ArenaEnergy : ECurrencyId.Energy);
        // The rewards fly into it.
        if (outcome.Rewards.Count > 0)
            Tweens.MoveAnchoredY((RectTransform)currencyFieldsManager.Transform, shownTopPanelPosition, PanelMoveDuration).Delay(PanelMoveDelay).Unscaled();
        GetMenu<CFightResultMenu>(EMenuId.FightResultMenu)!.Init(outcome, this);
        isFightOver = true;
        hud.SetVisible(false);
        OpenMenu<CFightResultMenu>(EMenuId.FightResultMenu, closeCurrent: true);
    }

    public void OpenDefeatStageHintMenu() => OpenMenu<CDefeatStageHintMenu>(EMenuId.DefeatStageHintMenu);

    /// <summary>The caller sets up what follows a purchase.</summary>
    public CStreakProtectionMenu OpenStreakProtectedMenu()
    {
        OpenMenu<CStreakProtectionMenu>(EMenuId.StreakProtection);
        return GetMenu<CStreakProtectionMenu>(EMenuId.StreakProtection)!;
    }

    /// <param name="onComplete">Called once it is gone again.</param>
    public void ShowDefeatStageHintTable(Action onComplete) => defeatTableHint.Show(GetMenu<CFightResultMenu>(EMenuId.FightResultMenu)!, this, onComplete);

    /// <summary>The first fight cannot be won. Its last words lead to the main menu.</summary>
    public virtual void ShowFirstFightTutorialCurtain()
    {
        tutorialCurtain.RaycastTarget = true;
        Tweens.Fade(tutorialCurtain, CurtainAlpha, CurtainSeconds).Unscaled().OnComplete(EndFirstFight);
    }

    public override void OnMenuOpenEnd(CMenuBase menu)
    {
        if (menu is CMenu { IsOpaque: true } && countOpaqueMenus++ == 0)
            camera.Disable();
        base.OnMenuOpenEnd(menu);
    }

    /// <summary>Whoever closes the last one sees the fight behind it already.</summary>
    public override void OnMenuCloseStart(CMenuBase menu)
    {
        if (menu is CPauseMenu)
            hud.SetVisible(!isFightOver);
        if (menu is CMenu { IsOpaque: true } && --countOpaqueMenus <= 0)
        {
            countOpaqueMenus = 0;
            camera.Enable();
        }
        base.OnMenuCloseStart(menu);
    }

    protected override void OnUpdate() => player.PlayTimeRewards.TryUpdateNextTimeRewardIndex();

    /// <summary>The fight goes on behind other windows, but that is no time of play.</summary>
    protected override void OnFocus(bool hasFocus) => CountPlayTime(hasFocus, "focus");

    protected override void OnPause(bool isPaused) => CountPlayTime(!isPaused, "activity");

    private void CountPlayTime(bool isPlaying, string reason)
    {
        crashlytics.Log($"Fight, {reason}: {isPlaying}");
        playTimeCounter.SetActiveCalculatedPlayTime(isPlaying);
    }

    private void Ctor(
        CGameplayCamera camera, CInputActions inputActions, CPersistentMenuManager persistentMenuManager, CSceneManager sceneManager, CHud hud, CPlayer player,
        CPlayTimeCounter playTimeCounter, CCurrencyFieldsManager currencyFieldsManager, CQrFirebaseCrashlytics crashlytics)
    {
        this.camera = camera;
        this.persistentMenuManager = persistentMenuManager;
        this.sceneManager = sceneManager;
        this.hud = hud;
        this.currencyFieldsManager = currencyFieldsManager;
        this.player = player;
        this.playTimeCounter = playTimeCounter;
        this.crashlytics = crashlytics;
        Listen(inputActions.Menu.Cancel.Started, OnBack);
    }

    /// <summary>Dialogs lie over everything, so they go first. A result has to be answered by one of its buttons.</summary>
    private void OnBack(InputContext context)
    {
        if (persistentMenuManager.IsActive())
            persistentMenuManager.TryEscapeCurrentMenu();
        else if (GetCurrentMenuId() == (int)EMenuId.PauseMenu)
            CloseCurrentMenu();
        else if (GetCurrentMenuId() == (int)EMenuId.DefeatStageHintMenu)
            TryEscapeCurrentMenu();
        else if (GetCurrentMenuId() < 0 && hud.CanPause && !player.Tutorial.HoldsPlayer)
            OpenPauseMenu();
    }

    private void EndFirstFight()
    {
        if (player.Tutorial.TryActivateTutorial(ETutorialSequenceId.FirstFight, ETutorialTaskId.FirstFightDefeatedText))
            return;

        player.Tutorial.SetSequenceDone(ETutorialSequenceId.FirstFight);
        sceneManager.LoadMainMenu();
    }

    /// <summary>The menu takes a picture of the fight before it covers it.</summary>
    private IEnumerator Pause()
    {
        hud.SetVisible(false);
        yield return null;
        GetMenu<CPauseMenu>(EMenuId.PauseMenu)!.Initialize();
        yield return null;
        if (player.Tutorial.HoldsPlayer || !hud.CanPause)
        {
            // Meanwhile a lesson has begun that needs the fight, or the fight is over.
            hud.SetVisible(!isFightOver);
            yield break;
        }
        OpenMenu<CPauseMenu>(EMenuId.PauseMenu, closeCurrent: true);
    }
}
