using System.Collections;
using Engine;
using ServerData;
using VornEngine;
using Progress = Client.CAnalytics.EFirstTimeGameProgress;

namespace Client;

/// <summary>
/// Runs a fight from its set-up to its end: the party walks from round to round, fights who stands there, and goes on until no
/// round is left or nobody is left to walk.
/// </summary>
public sealed partial class CFightController : Component
{
    /// <summary>Seconds of game time by which the camera follows later than the party sets off.</summary>
    public const float CameraMovementDelay = 0.3f;

    /// <summary>The least number of real seconds between the end of a fight and its result.</summary>
    public const float EndScreenDelay = 3;

    /// <summary>The party stands at its places and may be fought.</summary>
    public readonly CEvent OnRoundReady = new(true, 0);

    public readonly CEvent OnTurnBegin = new(true, 0);
    public readonly CEvent<EFightFinishType> OnStageFightEnd = new(true, 0);

    private CRoundController combatController = null!;
    private CPlayerController playerController = null!;
    private CCameraManager cameraManager = null!;
    private CFightSceneController sceneController = null!;
    private CFightLayoutManager layoutManager = null!;
    private CGameAnimatorController animatorController = null!;
    private CHud hud = null!;
    private CHero.Factory heroFactory = null!;
    private CHeroBarController heroBarController = null!;
    private CSimpleMovementController movementController = null!;
    private CSceneManager sceneManager = null!;
    private CGameMenuManager gameMenuManager = null!;
    private CPlayer player = null!;
    private CQrFloatingTextController floatingTextController = null!;
    private CTooltipManager tooltipManager = null!;
    private CQrTranslation translation = null!;
    private CFightProvider fightProvider = null!;
    private CErrorMessageManager errorMessageManager = null!;
    private CServerHits serverHits = null!;
    private CPlayTimeCounter playTimeCounter = null!;
    private CAnalytics analytics = null!;
    private ILessons lessons = null!;
    private COracle oracle = null!;

    /// <summary>One for each station of the way. The first one is where the party comes in.</summary>
    private CLayout[] fightLayouts = [];

    private CHero?[] dataHeroes = [];

    /// <summary>The turn that is running.</summary>
    private Routine? turn;

    /// <summary>The station at which the party is, or to which it walks.</summary>
    private int layoutPointer;

    private int roundPointer;
    private int countDeadEnemies;

    /// <summary>Only then does the fight's clock run.</summary>
    private bool gameRunning;

    /// <summary>It has ended, in whatever way. Nobody fights on.</summary>
    private bool isOver;

    public CStage Stage { get; set; } = null!;

    /// <summary>False once the fight is lost or left.</summary>
    public bool IsSuccess { get; private set; } = true;

    public CBundleManagerBase BundleManager { get; private set; } = null!;
    public CPoolManager PoolManager { get; private set; } = null!;
    public CTimeController TimeController { get; private set; } = null!;
    public Dictionary<ECellType, CHero?> HeroPositions { get; private set; } = [];

    public CRoundInfo RoundInfo => combatController.RoundInfo;
    public CGameAgent CurrentAgent => combatController.CurrentAgent;
    public bool IsBossRound => Stage.Rounds[roundPointer].IsBossRound;
    public int CurrentRound => fightProvider.CurrentRound;
    public CIndexedWaypoint[] Waypoints => Stage.IsBossStage ? sceneController.BossWaypoints : sceneController.DefaultWaypoints;

    private CFightInfo FightInfo => player.CurrentFightInfo;
    private IRound Round => Stage.Rounds[roundPointer];
    private bool IsMultiBattle => FightInfo.MultiBattleSettings != null;

    /// <summary>The scenery that belongs to the round. Places keep the first part for fights without a boss.</summary>
    private int fightPlacePointer => Stage.IsBossStage ? roundPointer + 1 : roundPointer;

    private void Ctor(
        CBundleManagerBase bundleManager,
        CGameAnimatorController animatorController,
        CFightSceneController sceneController,
        CFightLayoutManager layoutManager,
        CCameraManager cameraManager,
        CPlayerController playerController,
        CPoolManager poolManager,
        CHero.Factory heroFactory,
        CHeroBarController heroBarController,
        CHud hud,
        CSimpleMovementController movementController,
        CTimeController timeController,
        CServerHits serverHits,
        CPlayTimeCounter playTimeCounter,
        CSceneManager sceneManager,
        CPlayer player,
        CGameMenuManager gameMenuManager,
        CAnalytics analytics,
        CQrFloatingTextController floatingTextController,
        CTooltipManager tooltipManager,
        CQrTranslation translation,
        CFightProvider fightProvider,
        CErrorMessageManager errorMessageManager,
        ILessons lessons,
        COracle oracle)
    {
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.LoadTutorialSceneDone);
        BundleManager = bundleManager;
        PoolManager = poolManager;
        TimeController = timeController;
        this.animatorController = animatorController;
        this.sceneController = sceneController;
        this.layoutManager = layoutManager;
        this.cameraManager = cameraManager;
        this.playerController = playerController;
        this.heroFactory = heroFactory;
        this.heroBarController = heroBarController;
        this.hud = hud;
        this.movementController = movementController;
        this.serverHits = serverHits;
        this.playTimeCounter = playTimeCounter;
        this.sceneManager = sceneManager;
        this.player = player;
        this.gameMenuManager = gameMenuManager;
        this.analytics = analytics;
        this.floatingTextController = floatingTextController;
        this.tooltipManager = tooltipManager;
        this.translation = translation;
        this.fightProvider = fightProvider;
        this.errorMessageManager = errorMessageManager;
        this.lessons = lessons;
        this.oracle = oracle;

        combatController = new CRoundController(playerController, timeController);
        fightProvider.SetCombatController(combatController);
        Listen(errorMessageManager.OnError, OnServerError);
        Listen(poolManager.OnReturnPoolables, Abandon);
        analytics.FirstTechnicalFlow(CAnalytics.EFirstTechnicalFlow.TutorialSceneInjected);
    }

    /// <summary>Goes on to the next round, or to the end when there is none.</summary>
    public void SetNewRound()
    {
        fightProvider.CurrentRound++;
        if (player.BaseInfo.IsNewPlayer && roundPointer is 1 or 2)
            analytics.FirstTimeGameProgress(roundPointer == 1 ? Progress.WonFirstRound : Progress.WonSecondRound);

        if (++layoutPointer == fightLayouts.Length)
        {
            Run(EndAfterThisFrame(CompleteStage));
            Celebrate(RoundInfo.PlayerGroup);
            return;
        }

        sceneController.SetMapPartActive(fightPlacePointer, true);
        var movements = StartJourney();
        foreach (var agent in LivingParty)
        {
            agent.TurnController.ResetTurnMeter();
            agent.BuffController.RemoveAll();
        }

        var oldAgents = RoundInfo.EnemyGroup;
        PrepareCombat();
        Run(WaitRunPosition(movements, oldAgents));
    }

    public void NextTurn()
    {
        if (isOver)
            return;

        combatController.CalculateNextTurn();
        OnTurnBegin.Invoke();
        // A turn in which nobody can act is over at once, and the next one has been noted by then.
        var next = Run(TurnEnd());
        if (!next.IsDone)
            turn = next;
    }

    /// <summary>A turn in which both sides fall is lost.</summary>
    public void OnTurnEnd()
    {
        // Each turn of a beginner's third round is a step.
        if (fightProvider.CurrentRound == 3 && analytics.FirstTimeGameProgressValue is >= Progress.WonSecondRound and < Progress.ThirdHeroFinished)
            analytics.FirstTimeGameProgress(analytics.FirstTimeGameProgressValue + 1);

        combatController.EndOfTurn();
        hud.CombatOrder.TurnEnd();
        if (combatController.IsPlayerDead())
        {
            analytics.FirstTimeGameProgress(Progress.WonThirdRoundByDefeat);
            Celebrate(RoundInfo.EnemyGroup);
            Run(EndAfterThisFrame(LoseStage));
        }
        else if (!combatController.IsEnemyDead())
        {
            NextTurn();
        }
        else
        {
            countDeadEnemies += CountEnemies(Round);
            roundPointer++;
            SetNewRound();
        }
    }

    public void CompleteStage() => EndStageFight(EFightFinishType.Win);

    public void LoseStage() => EndStageFight(EFightFinishType.Lose);

    public void LeaveStage()
    {
        StopTurn();
        EndStageFight(EFightFinishType.Leave);
    }

    /// <summary>Lets a hero of the party begin, for the tutorial.</summary>
    public void SetPlayerHeroFirstTurn(EHeroId heroId)
    {
        if (Array.Find(RoundInfo.PlayerGroup, agent => agent?.DataController.Hero.Id == heroId) is { } hero)
            hero.TurnController.AddCycle(hero.TurnController.CycleCount);
        else
            CDebug.LogError($"Tutorial: Hero {heroId} not in player group!", ELogCategory.Harlo);
    }

    /// <summary>The error's dialog decides what follows.</summary>
    public void OnServerError()
    {
        TimeController.SetPaused(true);
        StopTurn();
    }

    protected override void OnUpdate()
    {
        if (gameRunning && !TimeController.Paused)
            fightProvider.ElapsedTime += Time.Delta;
    }

    private IEnumerable<CGameAgent> LivingParty => CRoundInfo.LivingOf(RoundInfo.PlayerGroup);

    private static int CountEnemies(IRound round) => round.Enemies.Count(IsEnemy);

    /// <summary>Empty places of a formation are written in several ways.</summary>
    private static bool IsEnemy(CHeroTransportData? enemy) => enemy != null && enemy.Id != EHeroId.None;

    private static void Celebrate(CGameAgent?[] group)
    {
        foreach (var agent in CRoundInfo.LivingOf(group))
            agent.Celebrate();
    }

    /// <summary>The enemies wait at their places while the party is still on its way.</summary>
    private void PrepareCombat()
    {
        combatController.SetCurrentLayout((CFightLayout)fightLayouts[layoutPointer]);
        combatController.SetEnemyGroup(CreateEnemies());
        fightProvider.OnNewCombat.Invoke();
        combatController.CombatStart();
        hud.CombatOrder.NewCombat();
        if (IsBossRound)
            BossFightPreparation();
    }

    private IEnumerator TurnEnd()
    {
        yield return RoundInfo.DoTurn();
        turn = null;
        OnTurnEnd();
    }

    private IEnumerator EndAfterThisFrame(Action end)
    {
        hud.SetEnablePause(false);
        yield return null;
        end();
    }

    /// <summary>The place stays for some frames after its fighters are gone.</summary>
    private void Abandon()
    {
        gameRunning = false;
        turn = null;
        StopAll();
        oracle.OnClosed.RemoveListener(WaitOracle);
        hud.CombatOrder.StopAll();
    }

    private void StopTurn()
    {
        Stop(turn);
        turn = null;
    }
}
