using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Shows how a fight has ended, gives the player what it has earned, and leads on: to the next stage, to the same one, to another
/// party or to another stage.
/// </summary>
public sealed partial class CFightResultMenu : CMenu
{
    [Authored] private Label stageDescriptionText = null!;

    [Authored] private SceneObject[] victoryObjects = [];
    [Authored] private SceneObject[] defeatObjects = [];
    [Authored] private CFightResultStars stars = null!;

    /// <summary>Needs some of the heroes' place.</summary>
    [Authored] private CFightResultStreakViewer arenaStreakViewer = null!;

    private CPlayer player = null!;
    private CPlayerController playerController = null!;
    private CQrTranslation translation = null!;
    private Dictionary<EGameMode, CBaseFightResultState> gameModeStates = [];
    private CBaseFightResultState currentGameModeState = null!;
    private CGameMenuManager gameMenuManager = null!;
    private CHero?[] dataHeroes = [];
    private CStage currentStage = null!;

    /// <summary>None where nothing comes after this one.</summary>
    private CStage? nextStage;

    public EFightFinishType FightFinishType { get; private set; }

    private CFightInfo FightInfo => player.CurrentFightInfo;
    private CMultiBattleSettings? MultiBattle => FightInfo.MultiBattleSettings;
    private bool IsVictory => FightFinishType == EFightFinishType.Win;

    public override CMenuBase Init(CMenuManagerBase manager)
    {
        InitButtons();
        return base.Init(manager);
    }

    /// <summary>Call it once after each fight, before the menu opens.</summary>
    public void Init(CFightOutcome outcome, CGameMenuManager gameMenuManager)
    {
        (FightFinishType, currentStage, this.gameMenuManager) = (outcome.FinishType, outcome.Stage, gameMenuManager);
        dataHeroes = FightInfo.Heroes ?? [];
        currentGameModeState = gameModeStates[FightInfo.PlayerGameMode];
        currentGameModeState.Enter(IsVictory);
        playerController.HideArrow(resetTimer: true);
        FightInfo.CompleteStage(!currentStage.IsCompleted, FightFinishType);

        stageDescriptionText.Text = currentGameModeState.GetHeaderStageDescription();
        ShowHeader(outcome.Stars);
        ShowRewards(outcome.Rewards);
        if (MultiBattle == null)
            nextStage = currentGameModeState.GetNextStage(outcome.IsNewCompletedStage);
        ShowButtons();
    }

    /// <summary>Switches the menu's input on or off while another one lies over it.</summary>
    public void SetInteractable(bool isInteractable) => graphicRaycaster!.Enabled = isInteractable;

    protected override void MenuOpenStart()
    {
        arenaStreakViewer.Object.SetActive(FightInfo.PlayerGameMode == EGameMode.Arena);
        if (FightInfo.PlayerGameMode == EGameMode.Arena)
        {
            heroes.MakeRoom();
            arenaStreakViewer.Init(this, gameMenuManager, IsVictory);
        }
        base.MenuOpenStart();
        stars.Animate(currentStage.previousStarsCount);
    }

    protected override void MenuOpenEnd()
    {
        base.MenuOpenEnd();
        rewards.ForEach(fightRewards.Claim);
        if (MultiBattle != null)
            ContinueMultiBattle(MultiBattle);
        RefreshButtons();
        TryShowTutorial();
        if (FightFinishType == EFightFinishType.Lose && !player.Tutorial.IsActive)
            ShowDefeatHints();
        else
            ShowCompletedTasks();
    }

    /// <summary>Arena fights have no stars.</summary>
    private void ShowHeader(int countCompleteStars)
    {
        foreach (var o in victoryObjects)
            o.SetActive(IsVictory);
        foreach (var o in defeatObjects)
            o.SetActive(!IsVictory);
        stars.Object.SetActive(FightInfo.PlayerGameMode != EGameMode.Arena);
        stars.Show(Math.Max(currentStage.StarsCount, IsVictory ? countCompleteStars : 0));
    }

    /// <summary>Their banners lead out of the fight, so they wait until the player has his rewards.</summary>
    private void ShowCompletedTasks()
    {
        player.CompleteTasks.canShowTasks = true;
        gameMenuManager.CompleteTaskTable?.TryShowCompleteTasks();
    }

    /// <summary>The first defeat on a new stage leads to the hints, later ones only offer them before anything else is told.</summary>
    private void ShowDefeatHints()
    {
        var isFirst = FightInfo.CountDefeatNewStages == 1 && player.LevelProgress.CanShowDefeatStageHits && FightInfo.PlayerGameMode != EGameMode.Arena;
        if (!isFirst && MultiBattle == null)
        {
            Run(OfferHints());
            return;
        }

        ShowCompletedTasks();
        if (!isFirst)
            return;

        SetInteractable(false);
        gameMenuManager.OpenDefeatStageHintMenu();
    }

    /// <summary>The window about a lost streak comes first. Until it has closed, nothing here can be clicked.</summary>
    private IEnumerator OfferHints()
    {
        yield return Wait.Until(() => graphicRaycaster!.Enabled);
        gameMenuManager.ShowDefeatStageHintTable(ShowCompletedTasks);
    }

    private void Ctor(
        CPlayer player, CPlayerController playerController, CQrTranslation translation, CSceneManager sceneManager, CPersistentMenuManager persistentMenuManager,
        CServerHits serverHits, CPlayTimeCounter playTimeCounter, CAnalytics analytics, CPulseItemsManager pulseItemsManager, CFightRewards fightRewards,
        CFightStarter fightStarter, CTooltipManager tooltipManager)
    {
        this.player = player;
        this.playerController = playerController;
        this.translation = translation;
        this.sceneManager = sceneManager;
        this.persistentMenuManager = persistentMenuManager;
        this.serverHits = serverHits;
        this.playTimeCounter = playTimeCounter;
        this.analytics = analytics;
        this.pulseItemsManager = pulseItemsManager;
        this.fightRewards = fightRewards;
        this.fightStarter = fightStarter;
        this.tooltipManager = tooltipManager;
        gameModeStates = new()
        {
            [EGameMode.Campaign] = new CCampaignFightResultState(player),
            [EGameMode.ItemDungeons] = new CItemDungeonsFightResultState(player),
            [EGameMode.Arena] = new CArenaFightResultState(player),
        };
    }
}
