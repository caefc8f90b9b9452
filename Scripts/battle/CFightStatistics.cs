/*
 * Turns the events of one fight into analytics calls. The constructor subscribes to the fight, to
 * its end and to the player's hand; from then on the handlers do the work. OnBegin takes the
 * starting speed and autoplay state, changes of either update them while the fight runs, and
 * OnProgress closes the sums and sends them with the result. Beginners' steps are reported along
 * the way, chosen by round, turn and whether the player is new.
 */
using ServerData;
using Progress = Client.CAnalytics.EFirstTimeGameProgress;
using Step = Client.CAnalytics.EFirstTechnicalFlow;

namespace Client;

/// <summary>Counts how players fight, and follows those who begin step by step. It only listens.</summary>
public sealed class CFightStatistics
{
    /// <summary>All that happens between the choice of the stage and the first round.</summary>
    private static readonly Step[] setUpSteps =
    [
        Step.TutorialScenePoolCreated, Step.TutorialSceneCameraSetup, Step.TutorialScenePlayerAgentsCreated, Step.TutorialScenePlayerPositionsSet,
        Step.TutorialSceneAudioSetup, Step.TutorialSceneHudInitialized, Step.TutorialSceneRoundSetup, Step.TutorialSceneInitialized,
    ];

    private readonly CFightController fight;
    private readonly CFightProvider fightProvider;
    private readonly CTimeController timeController;
    private readonly IPlayersHand playersHand;
    private readonly CPlayer player;
    private readonly CAnalytics analytics;

    /// <summary>The game's speed, summed up over seconds.</summary>
    private float speedMultipliedByTime;

    /// <summary>
    /// The whole second up to which speedMultipliedByTime has been summed.
    /// </summary>
    private int lastElapsedSeconds;
    /// <summary>
    /// The speed in force since lastElapsedSeconds.
    /// </summary>
    private float prevTimeScale;
    private bool wasAutoPlayOnly;

    public CFightStatistics(
        CFightController fight, CFightEnd fightEnd, CFightProvider fightProvider, CTimeController timeController, IPlayersHand playersHand, CPlayer player,
        CAnalytics analytics)
    {
        (this.fight, this.fightProvider, this.timeController, this.playersHand, this.player, this.analytics) =
            (fight, fightProvider, timeController, playersHand, player, analytics);
        Report(Step.LoadTutorialSceneDone, Step.TutorialSceneInjected);
        fight.OnBegin.AddListener(OnBegin);
        fight.OnNewRound.AddListener(OnNewRound);
        fight.RoundInfo.TurnEnd.AddListener(OnTurnEnd);
        fight.OnDecided.AddListener(OnDecided);
        fightEnd.OnProgress.AddListener(OnProgress);
        playersHand.OnBeforeSkillUsed.AddListener(OnSkillUsed);
    }

    public void UpdateAutoplayState(bool newState)
    {
        // Once false it stays false: a fight begun by hand, or played by hand for a moment, no
        // longer counts as autoplay only.
        wasAutoPlayOnly &= newState;
        analytics.FirstTimeGameProgress(Progress.FirstAttackDone);
    }

    /// <summary>
    /// Adds the stretch since the last call at the speed that held during it, so prevTimeScale may
    /// only be replaced afterwards. Fractions of a second fall to the next stretch: with a change
    /// at 10.7 seconds, 10 count at the old speed.
    /// </summary>
    public void CalculateSpeedMultipliedByTime()
    {
        speedMultipliedByTime += prevTimeScale * (fightProvider.ElapsedSeconds - lastElapsedSeconds);
        lastElapsedSeconds = fightProvider.ElapsedSeconds;
        prevTimeScale = timeController.OriginalTimeScale;
    }

    private void Report(params ReadOnlySpan<Step> steps)
    {
        foreach (var step in steps)
            analytics.FirstTechnicalFlow(step);
    }

    private void OnBegin()
    {
        Report(Step.TutorialSceneInitializing, Step.TutorialSceneTimeSetup, Step.TutorialSceneValuesSetup);
        if (!player.BaseInfo.IsNewPlayer)
            analytics.FirstTimeGameProgress(Progress.MissionLoaded);

        // Both starting values must be set before the listeners can use them; a prevTimeScale of 0
        // would make the first stretch count for nothing.
        wasAutoPlayOnly = playersHand.AutoPlay;
        prevTimeScale = timeController.OriginalTimeScale;
        fight.Listen(playersHand.OnAutoplayChanged, UpdateAutoplayState);
        fight.Listen(timeController.OnTimescaleChange, CalculateSpeedMultipliedByTime);
    }

    private void OnNewRound()
    {
        switch (fight.CurrentRound)
        {
            case 1:
                Report(setUpSteps);
                analytics.FirstTimeGameProgress(Progress.MissionStarted);
                break;
            // Reaching round 2 shows that the first was won. CFightEnd unsets the new player only
            // after OnProgress, so the check still holds throughout his fight.
            case 2 when player.BaseInfo.IsNewPlayer:
                analytics.FirstTimeGameProgress(Progress.WonFirstRound);
                break;
            case 3 when player.BaseInfo.IsNewPlayer:
                analytics.FirstTimeGameProgress(Progress.WonSecondRound);
                break;
        }
    }

    /// <summary>Each turn of a beginner's third round is a step.</summary>
    private void OnTurnEnd()
    {
        // Adding 1 walks through the enum's values in order, so a member put between these two
        // becomes a step of its own. The upper bound stops the walk at ThirdHeroFinished.
        if (fight.CurrentRound == 3 && analytics.FirstTimeGameProgressValue is >= Progress.WonSecondRound and < Progress.ThirdHeroFinished)
            analytics.FirstTimeGameProgress(analytics.FirstTimeGameProgressValue + 1);
    }

    private void OnDecided(EFightFinishType finishType)
    {
        if (finishType == EFightFinishType.Lose)
            analytics.FirstTimeGameProgress(Progress.WonThirdRoundByDefeat);
    }

    /// <summary>All first attacks count as one skill.</summary>
    private void OnSkillUsed(CUsableSkill skill)
    {
        if (player.BaseInfo.IsNewPlayer)
            analytics.FirstTimeGameProgress(Progress.FirstAttackDone);
        else
            analytics.UsedSkillManually(skill == skill.Owner.SkillController.PrimaryAttack ? ESkillId.Peasant_Attack : skill.BaseSkillConfig.Id);
    }

    private void OnProgress(CFightResultInfoTransportData result)
    {
        // No change of speed marks the end of the fight, so the last stretch is added here.
        CalculateSpeedMultipliedByTime();
        var deadRatio = fight.Stage.GetDeadRatio(result.CountDeadEnemies);
        if (fight.Stage is not CArenaStage { IsBotEnemy: var isBot })
        {
            // The average speed is weighted by time: 10 seconds at 1 and 20 at 2 give 50 / 30,
            // about 1.67. A stage time of 0 gives 0 instead of a division by zero.
            analytics.FightEnd(
                result.GameMode, result.ItemDungeonId, result.ChapterId, result.StageIndex, result.DifficultyId, result.FinishType, result.StageTime,
                result.StageTime == 0 ? 0 : speedMultipliedByTime / result.StageTime, wasAutoPlayOnly, player.CurrentFightInfo.MultiBattleSettings != null, deadRatio);
            return;
        }

        // CFightEnd has already applied the server's league data and completed or lost the stage,
        // so these values are those after the fight.
        var (arena, league) = (player.GameModes.Arena, player.League);
        analytics.ArenaFightEnd(
            result.FinishType, league.Division, league.GetPlayerPosition(), league.GetLeagueDay(), isBot, result.StageTime, result.UseAutoplay,
            CGameValuesConfig.ArenaConfig.WinStreaks[arena.WinStreak], deadRatio, arena.GetCountRemainingStage());
    }
}
