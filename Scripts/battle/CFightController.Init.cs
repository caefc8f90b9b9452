/*
 * Builds a fight out of the player's FightInfo and ends by starting its first round. Init first
 * settles stage, speed and autoplay, since nearly all later steps read Stage, then EnterPlace
 * prepares pools, layouts, camera and party in that order, because agents come out of the pools
 * and are placed on the layouts. SetNewRound then takes over. CreateEnemies works from the current
 * Round, while CreateParty works from dataHeroes, and both share CreateAgent. The Report calls in
 * between mark how far the set-up has come.
 */
using System.Collections;
using Engine;
using ServerData;
using VornEngine;
using Progress = Client.CAnalytics.EFirstTimeGameProgress;
using Step = Client.CAnalytics.EFirstTechnicalFlow;

namespace Client;

/// <summary>How a fight is set up from what the screens have asked for.</summary>
public sealed partial class CFightController
{
    private bool isCompleteMultiBattleMission;

    /// <summary>Called once, when the scene is ready.</summary>
    public void Init()
    {
        player.CompleteTasks.canShowTasks = false;
        Report(Step.TutorialSceneInitializing);
        if (!player.BaseInfo.IsNewPlayer)
            analytics.FirstTimeGameProgress(Progress.MissionLoaded);
        cameraManager.Initialize();
        // All that is made in this frame takes long enough, and so does drawing it for the first time.
        cameraManager.EnableCamera(false);
        App.Post(() => cameraManager.EnableCamera(true));
        TimeController.SetPaused(false);
        Report(Step.TutorialSceneTimeSetup);

        SetupGameMode();
        player.ReportMission(player.Count(CDeeds.FightStarted(FightInfo.PlayerGameMode)));
        // The deed is counted in multi battles alone: in a single fight && stops before Count is
        // called, and the field stays false.
        isCompleteMultiBattleMission = IsMultiBattle && player.Count(CDeeds.MultiBattleFightStarted());
        // Has to follow SetupGameMode. It takes the present autoplay and speed as its starting
        // point and listens for changes, so the stored choices would otherwise be booked as
        // changes made during the fight.
        StartSpeedAccount();
        fightProvider.CurrentRound = 0;
        fightProvider.TotalRounds = Stage.RoundsCount;
        Report(Step.TutorialSceneValuesSetup);

        // One bar for each slot on both sides: a stage of 5 units asks for 10.
        heroBarController.Init(Stage.UnitsCount * 2);
        dataHeroes = FightInfo.Heroes ?? [];
        HeroPositions = FightInfo.HeroPositions;
        // Without a location there are no pools, layouts or party, so the fight is left before any
        // of them is touched, and gameRunning is not set.
        if (sceneManager.CurrentScene is not CLocationSceneConfig location)
        {
            CDebug.LogError($"{sceneManager.CurrentScene?.Name} is no place to fight", ELogCategory.Harlo, this);
            LeaveStage();
            return;
        }

        EnterPlace(location);
        hud.Init(gameMenuManager, playerController, TimeController, fightProvider, translation, tooltipManager);
        Report(Step.TutorialSceneHudInitialized);

        SetNewRound();
        Report(Step.TutorialSceneRoundSetup);
        // The fight's clock runs only while this is set, so the time spent on the set-up does not
        // count.
        gameRunning = true;
        Report(Step.TutorialSceneInitialized);
        analytics.FirstTimeGameProgress(Progress.MissionStarted);
    }

    /// <summary>Brings the party to where its way begins, and the camera with it.</summary>
    private void EnterPlace(CLocationSceneConfig location)
    {
        // OfType drops the empty slots of the party, which hold null.
        PoolManager.SetupBattlePools([.. dataHeroes.OfType<CHero>().Select(hero => hero.Id)], GetEnemyIds(), location);
        Report(Step.TutorialScenePoolCreated);

        // Besides returning the distance, this fills fightLayouts, from which CreateParty takes
        // its places.
        cameraManager.DistanceFromTarget = SetupLayouts();
        cameraManager.Positioning = sceneController.GetPositioning(Stage.FightLayout, boss: false);
        cameraManager.SetInitialPosition(Waypoints[0].Position);
        Report(Step.TutorialSceneCameraSetup);

        CreateParty();
        if (location.EnvironmentAudio is { } sound)
            Run(PlayEnvironment(sound));
        Report(Step.TutorialSceneAudioSetup);
    }

    /// <summary>Another thread still reads it in this frame, which is the longest one anyway.</summary>
    private IEnumerator PlayEnvironment(CAudioClipConfig sound)
    {
        yield return null;
        fightProvider.AudioController.PlayClip(sound, loop: true, duration: -1);
    }

    private void Report(Step step) => analytics.FirstTechnicalFlow(step);

    /// <summary>Finds the stage, and takes up speed and autoplay where the player left them in this game mode.</summary>
    private void SetupGameMode()
    {
        var modes = player.GameModes;
        switch (FightInfo.PlayerGameMode)
        {
            case EGameMode.Campaign:
                var chapter = FightInfo.Chapter!;
                // The stage is looked up by ids in the player's own campaign; FightInfo.Chapter
                // only supplies the ids.
                Stage = modes.Campaign.GetDifficulty(chapter.Difficulty.Id)!.Chapters.Get(chapter.Id).Stages[FightInfo.StageIndex];
                // A multi battle plays by itself whatever the player has stored: with UseAutoplay
                // false it still gets true, a single fight gets false. Its speed is kept under an
                // index of its own.
                playerController.SetAutoplay(IsMultiBattle || modes.Campaign.UseAutoplay);
                TimeController.SetTimeScaleIndex(IsMultiBattle ? modes.Campaign.MultiBattleSpeedIndex : modes.Campaign.SpeedIndex);
                break;
            case EGameMode.ItemDungeons:
                Stage = FightInfo.ItemDungeon!.Stages[FightInfo.StageIndex];
                playerController.SetAutoplay(IsMultiBattle || modes.ItemDungeons.UseAutoplay);
                TimeController.SetTimeScaleIndex(IsMultiBattle ? modes.ItemDungeons.MultiBattleSpeedIndex : modes.ItemDungeons.SpeedIndex);
                break;
            case EGameMode.Arena:
                Stage = modes.Arena.GetStage(FightInfo.StageIndex);
                TimeController.SetTimeScaleIndex(modes.Arena.SpeedIndex);
                // Unlike the other modes, a multi battle does not force autoplay here; the stored
                // choice decides.
                playerController.SetAutoplay(modes.Arena.UseAutoplay);
                break;
            // Borrows the campaign's speed and leaves autoplay as it is. StoreGameValues has no
            // case for this mode, so a speed chosen here is not kept.
            case EGameMode.Tutorial:
                Stage = FightInfo.TutorialChapter!.Stages[FightInfo.StageIndex];
                TimeController.SetTimeScaleIndex(modes.Campaign.SpeedIndex);
                break;
            default:
                throw new InvalidOperationException($"no fight belongs to the game mode {FightInfo.PlayerGameMode}");
        }
    }

    /// <summary>
    /// One array for each round. Take cuts before Where filters, as in CreateEnemies: with 3 units
    /// and enemies A, B, C, D, of which IsEnemy refuses B, the result is A and C, without D.
    /// </summary>
    private List<EHeroId[]> GetEnemyIds() =>
        [.. Stage.Rounds.Select(round => round.Enemies.Take(Stage.UnitsCount).Where(IsEnemy).Select(enemy => enemy!.Id).ToArray())];

    /// <summary>Lays out the party's way.</summary>
    /// <returns>How far the camera stays away.</returns>
    private float SetupLayouts()
    {
        var config = layoutManager.GetConfig(Stage.FightLayout)!;
        // Layouts and Waypoints share their indices; StartJourney cuts the same range out of both.
        fightLayouts = Array.ConvertAll(Waypoints, waypoint => CreateLayout(config, waypoint));
        var combats = fightLayouts.OfType<CFightLayout>().ToList();
        if (combats.Count > 0 && !hud.RoleDescriptions.IsSet)
            hud.RoleDescriptions.Setup(combats[0].PlayerGroup);
        // One combat layout is expected for each round. A mismatch is only logged, and the set-up
        // goes on.
        if (combats.Count != Stage.RoundsCount)
            CDebug.LogError($"Stage contains {Stage.RoundsCount} rounds, but mission has {combats.Count}!");
        return config.CameraDistance;
    }

    /// <summary>
    /// The type made here steers the journey: StartJourney passes over each CMoveLayout and stops
    /// at the next layout that is none.
    /// </summary>
    private CLayout CreateLayout(CFightLayoutConfig config, CIndexedWaypoint waypoint) => waypoint.IsCombat
        ? BundleManager.Instantiate<CFightLayout>(config.GetCombatVariant(waypoint.LayoutVariantIndex), waypoint.Transform, EBundleCacheType.TemporaryCache, pLoadSubAssets: false)!
        : BundleManager.Instantiate<CMoveLayout>(config.GetMoveVariant(waypoint.LayoutVariantIndex), waypoint.Transform, EBundleCacheType.TemporaryCache, pLoadSubAssets: false)!;

    private void CreateParty()
    {
        // The index is the slot, and gaps stay null: with 5 units and the heroes A, null, B, slots
        // 0 and 2 are filled and 1, 3 and 4 are empty. Heroes beyond UnitsCount are left out.
        var party = new CGameAgent?[Stage.UnitsCount];
        for (var i = 0; i < Math.Min(party.Length, dataHeroes.Length); i++)
        {
            if (dataHeroes[i] is { } hero)
                party[i] = CreateAgent(hero, $"Player ({i + 1}) - {hero.Id}", isPlayer: true, isBoss: false);
        }
        combatController.SetPlayerGroup(party);
        Report(Step.TutorialScenePlayerAgentsCreated);

        for (var i = 0; i < party.Length; i++)
        {
            if (party[i] is not { } agent)
                continue;

            // The place goes by slot, so a gap in the party keeps its place free and nobody moves
            // up.
            var place = fightLayouts[layoutPointer].GetMovePosition(i);
            agent.Transform.Position = place.Position;
            agent.Transform.Rotation = place.Rotation;
        }
        Report(Step.TutorialScenePlayerPositionsSet);
    }

    private CGameAgent?[] CreateEnemies()
    {
        // Slots work as in CreateParty, so whoever reads the group must expect null.
        var enemies = new CGameAgent?[Stage.UnitsCount];
        for (var i = 0; i < Math.Min(enemies.Length, Round.Enemies.Length); i++)
        {
            if (!IsEnemy(Round.Enemies[i]))
                continue;

            var hero = heroFactory.Create(Round.Enemies[i]!, heroFactory.AiRespectLevels);
            enemies[i] = CreateAgent(hero, $"Enemy ({i + 1}) - {hero.Id}", isPlayer: false, hero.IsBoss);
        }
        return enemies;
    }

    private CGameAgent CreateAgent(CHero hero, string name, bool isPlayer, bool isBoss)
    {
        // The agent is borrowed: RunComplete and ReleaseFallen give it back with ReturnToPool once
        // its round is over or it has fallen.
        var agent = PoolManager.Get<CGameAgent>((int)EAgentId.GameAgent)!;
        agent.Name = name;
        agent.Setup(hero, fightProvider, animatorController, movementController, isPlayer, heroBarController.GetHeroBar(isBoss), floatingTextController);
        return agent;
    }
}
