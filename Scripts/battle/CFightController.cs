using System.Collections;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Runs a fight from its set-up to its end: the party walks from round to round, fights who stands there, and goes on until no
/// round is left or nobody is left to walk. The methods stand in the order in which that happens. Whoever shows the fight, teaches
/// in it or counts it listens to its signals.
/// </summary>
public sealed class CFightController : Component
{
    /// <summary>The least number of real seconds between the end of a fight and its result.</summary>
    public const float EndScreenDelay = 3;

    /// <summary>Stage, speed and autoplay are chosen, and nobody has come yet.</summary>
    public readonly CEvent OnBegin = new(true, 0);

    /// <summary>The enemies of the next round are there, and the party sets off to them.</summary>
    public readonly CEvent OnNewRound = new(true, 0);

    /// <summary>The party stands at its places and may be fought.</summary>
    public readonly CEvent OnRoundReady = new(true, 0);

    public readonly CEvent OnTurnBegin = new(true, 0);

    /// <summary>The last blow has fallen. The fight ends in the next frame.</summary>
    public readonly CEvent<EFightFinishType> OnDecided = new(true, 0);

    public readonly CEvent<EFightFinishType> OnStageFightEnd = new(true, 0);

    private CRoundController combatController = null!;
    private CBossRound bossRound = null!;
    private CFightWay way = null!;
    private CFighterFactory fighterFactory = null!;
    private CFightEnd fightEnd = null!;
    private IPlayersHand playersHand = null!;
    private CPlayer player = null!;
    private CSceneManager sceneManager = null!;
    private ILessons lessons = null!;
    private INarrator narrator = null!;

    /// <summary>The turn that is running.</summary>
    private Routine? turn;

    private int roundPointer;

    /// <summary>Those of the rounds that are won.</summary>
    private int countDeadEnemies;

    /// <summary>Only then does the fight's clock run.</summary>
    private bool gameRunning;

    /// <summary>It has ended, in whatever way. Nobody fights on.</summary>
    private bool isOver;

    public CStage Stage { get; set; } = null!;

    /// <summary>False once the fight is lost or left.</summary>
    public bool IsSuccess { get; private set; } = true;

    public CFightProvider FightProvider { get; private set; } = null!;
    public CTimeController TimeController { get; private set; } = null!;

    public CRoundInfo RoundInfo => combatController.RoundInfo;
    public CGameAgent CurrentAgent => combatController.CurrentAgent;
    public IRound Round => Stage.Rounds[roundPointer];
    public bool IsBossRound => Round.IsBossRound;
    public int CurrentRound => FightProvider.CurrentRound;

    private CFightInfo FightInfo => player.CurrentFightInfo;
    private bool IsMultiBattle => FightInfo.MultiBattleSettings != null;
    private IEnumerable<CGameAgent> LivingParty => CRoundInfo.LivingOf(RoundInfo.PlayerGroup);

    private void Ctor(
        CFightWay way, CFighterFactory fighterFactory, CFightEnd fightEnd, CFightProvider fightProvider, CTimeController timeController, IPlayersHand playersHand,
        CPlayer player, CSceneManager sceneManager, CPoolManager poolManager, CErrorMessageManager errorMessageManager, ILessons lessons, INarrator narrator)
    {
        this.way = way;
        this.fighterFactory = fighterFactory;
        this.fightEnd = fightEnd;
        FightProvider = fightProvider;
        TimeController = timeController;
        this.playersHand = playersHand;
        this.player = player;
        this.sceneManager = sceneManager;
        this.lessons = lessons;
        this.narrator = narrator;

        combatController = new CRoundController(playersHand, timeController);
        bossRound = new CBossRound(RoundInfo);
        fightProvider.SetCombatController(combatController);
        Listen(errorMessageManager.OnError, OnServerError);
        Listen(poolManager.OnReturnPoolables, Abandon);
    }

    /// <summary>Called once, when the scene is ready. Sets the fight up from what the screens have asked for.</summary>
    public void Init()
    {
        player.CompleteTasks.canShowTasks = false;
        TimeController.SetPaused(false);
        Stage = FindStage();
        TakeUpChoices();
        FightProvider.CurrentRound = 0;
        FightProvider.TotalRounds = Stage.RoundsCount;
        OnBegin.Invoke();
        if (sceneManager.CurrentScene is not CLocationSceneConfig location)
        {
            // This scene was still on its way when the next one was asked for, which takes its place at once.
            if (sceneManager.CurrentScene?.SceneName != Scenes.Active.Name)
                return;

            CDebug.LogError($"{sceneManager.CurrentScene?.Name} is no place to fight", ELogCategory.Harlo, this);
            LeaveStage();
            return;
        }

        var heroes = FightInfo.Heroes ?? [];
        fighterFactory.Prepare(Stage, heroes, location);
        way.Begin(Stage);
        combatController.SetPlayerGroup(fighterFactory.CreateParty(Stage, heroes));
        way.Enter(RoundInfo.PlayerGroup);
        if (location.EnvironmentAudio is { } sound)
            Run(PlayEnvironment(sound));
        SetNewRound();
        gameRunning = true;
    }

    private CStage FindStage() => FightInfo.PlayerGameMode switch
    {
        EGameMode.Campaign => FightInfo.Chapter!.Stages[FightInfo.StageIndex],
        EGameMode.ItemDungeons => FightInfo.ItemDungeon!.Stages[FightInfo.StageIndex],
        EGameMode.Arena => player.GameModes.Arena.GetStage(FightInfo.StageIndex),
        EGameMode.Tutorial => FightInfo.TutorialChapter!.Stages[FightInfo.StageIndex],
        _ => throw new InvalidOperationException($"no fight belongs to the game mode {FightInfo.PlayerGameMode}"),
    };

    /// <summary>The fight starts with the speed and the autoplay with which the last one of this game mode ended.</summary>
    private void TakeUpChoices()
    {
        var modes = player.GameModes;
        if (modes.Get(FightInfo.PlayerGameMode) is not { } mode)
        {
            TimeController.SetTimeScaleIndex(modes.Campaign.SpeedIndex);
            return;
        }

        playersHand.SetAutoplay(IsMultiBattle || mode.UseAutoplay);
        TimeController.SetTimeScaleIndex(IsMultiBattle ? mode.MultiBattleSpeedIndex : mode.SpeedIndex);
    }

    /// <summary>Another thread still reads it in this frame, which is the longest one anyway.</summary>
    private IEnumerator PlayEnvironment(CAudioClipConfig sound)
    {
        yield return null;
        FightProvider.AudioController.PlayClip(sound, loop: true, duration: -1);
    }

    /// <summary>Goes on to the next round, or to the end when there is none.</summary>
    public void SetNewRound()
    {
        FightProvider.CurrentRound++;
        if (way.IsAtEnd)
        {
            Run(EndAfterThisFrame(EFightFinishType.Win));
            Celebrate(RoundInfo.PlayerGroup);
            return;
        }

        way.GoOn(RoundInfo.PlayerGroup, IsBossRound);
        foreach (var agent in LivingParty)
        {
            agent.TurnController.ResetTurnMeter();
            agent.BuffController.RemoveAll();
        }

        var oldAgents = RoundInfo.EnemyGroup;
        combatController.SetCurrentLayout(way.Battlefield);
        combatController.SetEnemyGroup(fighterFactory.CreateEnemies(Stage, Round));
        FightProvider.OnNewCombat.Invoke();
        combatController.CombatStart();
        if (IsBossRound)
            bossRound.BossFightPreparation(Round.BossSetup);
        OnNewRound.Invoke();
        Run(WaitRunPosition(oldAgents));
    }

    /// <summary>The enemies wait at their places while the party is still on its way.</summary>
    private IEnumerator WaitRunPosition(CGameAgent?[] oldAgents)
    {
        while (!way.HasArrived)
            yield return null;

        var waitCount = 0;
        foreach (var agent in LivingParty)
        {
            waitCount++;
            agent.RotateForward(() => waitCount--);
            agent.Idle();
        }
        while (waitCount > 0)
            yield return null;

        for (var tauntTime = IsBossRound ? bossRound.Taunt() : 0; tauntTime > 0; tauntTime -= TimeController.DeltaTime)
            yield return null;

        way.HideLastPlace();
        foreach (var agent in oldAgents)
            agent?.ReturnToPool();
        ReleaseFallen();
        OnRoundReady.Invoke();
        if (!narrator.IsActive || lessons.ActiveSequenceId == ETutorialSequenceId.AffinityTutorial)
            NextTurn();
        else
            Listen(narrator.OnClosed, WaitOracle);
    }

    /// <summary>Those who fell in the last round stay behind.</summary>
    private void ReleaseFallen()
    {
        var party = RoundInfo.PlayerGroup;
        for (var i = 0; i < party.Length; i++)
        {
            if (party[i] is not { HpController.IsDead: true } fallen)
                continue;

            fallen.ReturnToPool();
            party[i] = null;
        }
    }

    /// <summary>Nobody strikes while somebody speaks. The next one may have begun already.</summary>
    private void WaitOracle()
    {
        if (narrator.IsActive)
            return;

        narrator.OnClosed.RemoveListener(WaitOracle);
        NextTurn();
    }

    /// <summary>Whoever is next acts, until all that follows from it is done.</summary>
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

    private IEnumerator TurnEnd()
    {
        yield return RoundInfo.DoTurn();
        turn = null;
        OnTurnEnd();
    }

    /// <summary>A turn in which both sides fall is lost.</summary>
    public void OnTurnEnd()
    {
        combatController.EndOfTurn();
        if (combatController.IsPlayerDead())
        {
            Celebrate(RoundInfo.EnemyGroup);
            Run(EndAfterThisFrame(EFightFinishType.Lose));
        }
        else if (!combatController.IsEnemyDead())
        {
            NextTurn();
        }
        else
        {
            countDeadEnemies += Round.Enemies.Count(CFighterFactory.IsEnemy);
            roundPointer++;
            SetNewRound();
        }
    }

    private static void Celebrate(CGameAgent?[] group)
    {
        foreach (var agent in CRoundInfo.LivingOf(group))
            agent.Celebrate();
    }

    private IEnumerator EndAfterThisFrame(EFightFinishType finishType)
    {
        OnDecided.Invoke(finishType);
        yield return null;
        EndStageFight(finishType);
    }

    public void CompleteStage() => EndStageFight(EFightFinishType.Win);

    public void LoseStage() => EndStageFight(EFightFinishType.Lose);

    public void LeaveStage()
    {
        StopTurn();
        EndStageFight(EFightFinishType.Leave);
    }

    private void EndStageFight(EFightFinishType finishType)
    {
        if (isOver)
            return;

        isOver = true;
        IsSuccess = finishType == EFightFinishType.Win;
        gameRunning = false;
        Screen.KeepAwake = false;
        TimeController.TimeScale = 1;
        StoreChoices();
        OnStageFightEnd.Invoke(finishType);
        Run(BringHome(CreateResult(finishType)));
    }

    private void StoreChoices()
    {
        var mode = player.GameModes.Get(FightInfo.PlayerGameMode);
        if (IsMultiBattle)
            mode?.SetMultiBattleValues(TimeController.TimeScaleIndex);
        else
            mode?.SetGameValues(playersHand.AutoPlay, TimeController.TimeScaleIndex);
    }

    private CFightResultInfoTransportData CreateResult(EFightFinishType finishType)
    {
        // Those of earlier rounds were counted when these were won, and a boss stands for several.
        var deadEnemies = countDeadEnemies;
        if (finishType != EFightFinishType.Win)
            deadEnemies += RoundInfo.EnemyGroup.Count(enemy => enemy is { HpController.IsDead: true });
        else if (Stage.IsBossStage)
            deadEnemies += CFightConfig.CountBossEnemiesValue - 1;

        var heroes = FightInfo.Heroes ?? [];
        var party = RoundInfo.PlayerGroup;
        return new CFightResultInfoTransportData(
            FightInfo.PlayerGameMode,
            FightInfo.ItemDungeon?.Id ?? EItemDungeonId.None,
            FightInfo.GetDifficulty()?.Id ?? ECampaignDifficultyId.None,
            FightInfo.Chapter?.Id ?? ECampaignChapterId.None,
            FightInfo.TutorialChapter?.Id ?? ETutorialChapterId.None,
            Stage.Index,
            finishType,
            Array.ConvertAll(heroes, hero => hero?.Uid ?? -1),
            playersHand.AutoPlay,
            TimeController.TimeScaleIndex,
            [.. heroes.Select((_, slot) => slot < party.Length && party[slot] is { HpController.IsDead: false })],
            deadEnemies,
            Stage.GetCountEnemies(),
            FightProvider.ElapsedSeconds);
    }

    /// <summary>The player sees the last pose for a while, unless he has left. By then the server has mostly answered.</summary>
    private IEnumerator BringHome(CFightResultInfoTransportData result)
    {
        fightEnd.Report(Stage, result);
        if (result.FinishType != EFightFinishType.Leave)
            yield return Wait.RealSeconds(EndScreenDelay);
        while (!fightEnd.IsAnswered)
            yield return null;

        fightEnd.Complete();
    }

    /// <summary>Lets a hero of the party begin, for the tutorial.</summary>
    public void SetPlayerHeroFirstTurn(EHeroId heroId)
    {
        if (Array.Find(RoundInfo.PlayerGroup, agent => agent?.DataController.Hero.Id == heroId) is { } hero)
            hero.TurnController.AddCycle(hero.TurnController.CycleCount);
        else
            CDebug.LogError($"Tutorial: Hero {heroId} not in player group!", ELogCategory.Harlo);
    }

    /// <summary>The fight is lost with the game around it, and stands still behind the dialog that says so.</summary>
    public void OnServerError()
    {
        TimeController.SetPaused(true);
        StopTurn();
    }

    protected override void OnUpdate()
    {
        if (gameRunning && !TimeController.Paused)
            FightProvider.ElapsedTime += Time.Delta;
    }

    private void StopTurn()
    {
        Stop(turn);
        turn = null;
    }

    /// <summary>The place stays for some frames after its fighters are gone.</summary>
    private void Abandon()
    {
        isOver = true;
        gameRunning = false;
        turn = null;
        StopAll();
    }
}
