/*
 * Settles a finished fight. Start counts the dead, freezes the result, rates it and sends it to
 * the server; nothing is credited for the stage until the answer comes. The answer reaches
 * CompleteCallback, through the CEndScreenWaiter unless the player left, and there the stage,
 * quests, rewards and reports are dealt with before or after the result menu opens. An error leads
 * to another sending of the same result. The class works on private state of its CFightController,
 * such as countDeadEnemies, and adds to it, so each object is meant for one pass.
 */
using ServerData;

namespace Client;

public sealed partial class CFightController
{
    /// <summary>One fight's way from its last blow to the result menu.</summary>
    private sealed class CFightEnd
    {
        private readonly CFightController fight;
        private readonly EFightFinishType fightFinishType;
        /// <summary>
        /// Found in the player's game modes by FindStage. Stars, completion and rewards go through
        /// this one, while CurrentStage gives the index and the number of enemies.
        /// </summary>
        private readonly CStage stage;
        private readonly CCampaignChapter? campaignChapter;
        private readonly ECampaignDifficultyId campaignDifficultyId;

        /// <summary>The chapter or dungeon that has the stage; none in the arena.</summary>
        private readonly CDungeon? dungeon;

        /// <summary>
        /// Set by Start. HasNoLosses, RateStars and SendHit need it and fail before that.
        /// </summary>
        private CFightResultInfoTransportData fightResult = null!;
        private CEndScreenWaiter? waiter;
        private int countStars;
        private int countNewStars;
        private int maxCountStars;

        /// <summary>The stage's best time, in seconds.</summary>
        private int time;

        private List<IReward> stageRewards = [];
        private bool isNewCompletedStage;
        private bool isFirstFightTutorial;

        public CFightEnd(CFightController fight, EFightFinishType fightFinishType)
        {
            // The properties used further down, such as IsWon and CurrentStage, read these two
            // fields, so they are set first.
            this.fight = fight;
            this.fightFinishType = fightFinishType;
            // Gives null outside the campaign, and the difficulty is then None. FindStage reads
            // both values, so it has to stay the last step.
            campaignChapter = (CurrentStage as CCampaignStage)?.CampaignChapter;
            campaignDifficultyId = campaignChapter?.Difficulty.Id ?? ECampaignDifficultyId.None;
            // Counted here, while the arena still has the streak from before this fight;
            // CompleteStage changes the arena later.
            if (IsWon && GameMode == EGameMode.Arena)
                Player.Count(CDeeds.ArenaFightWon(CGameValuesConfig.ArenaConfig.WinStreaks[Player.GameModes.Arena.WinStreak]));
            (dungeon, stage) = FindStage();
        }

        private CPlayer Player => fight.player;
        private CFightInfo FightInfo => Player.CurrentFightInfo;
        private EGameMode GameMode => FightInfo.PlayerGameMode;

        /// <summary>The scene manager knows it only when the loading screen has gone. A fast fight is over before that.</summary>
        private CStage CurrentStage => fight.Stage;

        private bool IsWon => fightFinishType == EFightFinishType.Win;
        /// <summary>
        /// Empty slots have the uid -1 and are never alive, so they do not count as losses: uids
        /// 12, -1, 40 with alive, not alive, alive gives 2 == 2.
        /// </summary>
        private bool HasNoLosses => fightResult.IsAliveHeroes.Count(isAlive => isAlive) == fightResult.HeroUids.Count(uid => uid >= 0);
        private int Seconds => fight.fightProvider.ElapsedSeconds;

        private EItemDungeonId ItemDungeonId => FightInfo.ItemDungeon?.Id ?? EItemDungeonId.None;
        private ECampaignChapterId ChapterId => campaignChapter?.Id ?? ECampaignChapterId.None;

        /// <summary>Nobody has fallen where nobody stood.</summary>
        private decimal DeadRatio => CurrentStage.TotalCountEnemies == 0 ? 0 : (decimal)fight.countDeadEnemies / CurrentStage.TotalCountEnemies;

        /// <summary>
        /// The order matters. CreateResult copies the number of dead enemies, so they are counted
        /// before it; RateStars and HasNoLosses read the result; and the waiter has to exist before
        /// the hit is sent, because HitCallback decides by it.
        /// </summary>
        public void Start()
        {
            fight.OnStageFightEnd.Invoke(fightFinishType);
            CountDeadEnemies();
            fightResult = CreateResult();
            RateStars();
            if (GameMode == EGameMode.Arena && IsWon && HasNoLosses)
                Player.Count(CDeeds.ArenaFightWonWithoutLosses());
            FightInfo.MultiBattleSettings?.AddPlayTimeSeconds(Seconds);
            if (fightFinishType != EFightFinishType.Leave)
                waiter = new CEndScreenWaiter(fight, CompleteCallback);
            SendHit(isRetry: false);
        }

        /// <summary>
        /// Builds a new request each time. The result in it stays the one from Start, but the total
        /// play time is read again, so a retry can carry a higher one.
        /// </summary>
        private void SendHit(bool isRetry)
        {
            var request = new CEndFightHitRequest(fightResult, isRetry, fight.playTimeCounter.GetTotalPlayTimeSeconds());
            fight.serverHits.Hit<CEndFightHitRequest, CEndFightHitResponse>(request, fight.serverWaitingScreenToken, delayedWaitingScreen: true)
                .SuccessCallback(HitCallback)
                .ErrorCallback(OnError)
                .Go();
        }

        /// <summary>
        /// There is no waiter after Leave, so the answer is then handled at once. Otherwise the
        /// waiter gets it and holds CompleteCallback to go on with.
        /// </summary>
        private void HitCallback(CEndFightHitResponse response)
        {
            if (waiter != null)
                waiter.Callback(response);
            else
                CompleteCallback(response);
        }

        /// <summary>The same result is sent again until somebody takes it.</summary>
        private void OnError(EErrorState errorState)
        {
            // CompleteCallback, which normally allows tasks to be shown again, is not reached on
            // this way, so it is done here. The data of a series is reset before the error is
            // shown, and thus also before any retry.
            FightInfo.ResetMultiBattleData();
            Player.CompleteTasks.canShowTasks = true;
            fight.errorMessageManager.ShowErrorState(errorState, () => SendHit(isRetry: true));
        }

        /// <summary>
        /// Any mode that is not named ends in the tutorial branch and needs a TutorialChapter. The
        /// arena has no dungeon, which is why later code asks for null there.
        /// </summary>
        private (CDungeon?, CStage) FindStage()
        {
            var index = CurrentStage.Index;
            if (GameMode == EGameMode.Arena)
                return (null, Player.GameModes.Arena.GetStage(index));

            CDungeon found = GameMode switch
            {
                EGameMode.Campaign => Player.GameModes.Campaign.GetDifficulty(campaignDifficultyId)!.Chapters.Get(campaignChapter!.Id),
                EGameMode.ItemDungeons => Player.GameModes.ItemDungeons.Dungeons.Get(ItemDungeonId),
                _ => Player.GameModes.Tutorial.Chapters.Get(FightInfo.TutorialChapter!.Id),
            };
            return (found, found.Stages[index]);
        }

        /// <summary>Those of earlier rounds were counted when their rounds were won.</summary>
        private void CountDeadEnemies()
        {
            // A fight that was not won adds the fallen of the round it ended in; empty places do
            // not match the pattern. A won boss stage adds the rest of the boss's weight: with a
            // value of 5, 4 more. Both add to the controller's counter, so a second call would
            // count twice.
            if (!IsWon)
                fight.countDeadEnemies += fight.RoundInfo.EnemyGroup.Count(enemy => enemy is { HpController.IsDead: true });
            else if (CurrentStage.IsBossStage)
                fight.countDeadEnemies += CFightConfig.CountBossEnemiesValue - 1;
        }

        private CFightResultInfoTransportData CreateResult()
        {
            // Uids and living heroes are listed by slot and have the same length. A slot beyond
            // the party's end, an empty one and a fallen hero all count as not alive: with 5 slots
            // and a party of 3, the last two are false.
            var heroes = FightInfo.Heroes ?? [];
            var party = fight.RoundInfo.PlayerGroup;
            return new CFightResultInfoTransportData(
                GameMode,
                ItemDungeonId,
                campaignDifficultyId,
                ChapterId,
                FightInfo.TutorialChapter?.Id ?? ETutorialChapterId.None,
                CurrentStage.Index,
                fightFinishType,
                Array.ConvertAll(heroes, hero => hero?.Uid ?? -1),
                fight.playerController.AutoPlay,
                fight.TimeController.TimeScaleIndex,
                [.. heroes.Select((_, slot) => slot < party.Length && party[slot] is { HpController.IsDead: false })],
                fight.countDeadEnemies,
                CurrentStage.GetCountEnemies(),
                Seconds);
        }

        /// <summary>Better stars and times of earlier fights stay.</summary>
        private void RateStars()
        {
            // With 2 stars so far, a fight worth 3 gives a maximum of 3 and 1 new star; one worth
            // 1 gives 2 and 0. This has to happen before CompleteStage hands the maximum to the
            // stage. A best time of 0 means none yet; otherwise the smaller wins, so 90 before and
            // 75 now gives 75.
            countStars = dungeon?.GetFightStarsRating(fightResult) ?? 0;
            maxCountStars = Math.Max(stage.StarsCount, countStars);
            countNewStars = maxCountStars - stage.StarsCount;
            if (stage is CFixedStage { FastestTime: var fastest })
                time = fastest > 0 && fastest <= Seconds ? fastest : Seconds;
        }

        private void CompleteCallback(CEndFightHitResponse response)
        {
            Player.League.SetupTransportData(response.LeagueTransportData);
            var isStarQuestComplete = Player.Count(CDeeds.StarsEarned(GameMode, campaignDifficultyId, countNewStars));

            // Read before CompleteStage, since only the change from open to completed makes the
            // stage newly completed.
            var wasCompleted = stage.IsCompleted;
            CompleteStage();
            isNewCompletedStage = !wasCompleted && stage.IsCompleted;
            if (GameMode == EGameMode.Arena)
                ReportArena();
            // While a lesson is running, tasks stay inactive through the steps below; the last
            // line of this method activates them in any case.
            Player.CompleteTasks.isActive = !fight.lessons.IsActive;
            // Gives back only the first entry cost, and nothing when the stage has none.
            if (FightInfo.CanReturnEnergy && !fight.IsSuccess && stage.EntryCosts.Count > 0)
                Player.PlayerCurrencies.AddCurrency(stage.EntryCosts[0], null, null, CAnalytics.ECurrencyChangedSource.Fight);
            if (GameMode == EGameMode.Tutorial)
            {
                // As the server has just done.
                Player.Heroes.RemoveAllHeroes();
                Player.PlayerCurrencies.SetFirstSummonCurrencies();
            }
            Player.BaseInfo.UnsetNewPlayer();

            if (IsWon)
                CheckQuests();
            Player.CompleteTasks.canShowTasks = true;
            Player.ReportMission(fight.isCompleteMultiBattleMission);
            Player.ReportMission(isStarQuestComplete);
            FightInfo.MultiBattleSettings?.SetPercentDeathEnemies(DeadRatio);

            // Drawn before the seed from the response is stored, so the new seed is there for the
            // next fight and not for this one.
            stageRewards = DrawRewards();
            ShowResult();
            Player.SetStageRewardsGenerationSeed(response.NewStageRewardsGenerationSeed);
            if (isNewCompletedStage)
                Player.ReviewsState.TrySetReviewRequest(CurrentStage);
            ReportFight();
            Player.CompleteTasks.isActive = true;
        }

        private void CompleteStage()
        {
            // The order of the cases decides. A won generated stage is caught before the arena
            // case, so an arena stage that is also a generated one gets to LostStage only when it
            // was not won. Other generated stages that were not won change nothing.
            switch (stage)
            {
                case CFixedStage fixedStage when IsWon:
                    fixedStage.Complete(maxCountStars, time);
                    break;
                case CFixedStage fixedStage:
                    fixedStage.SetPreviousStars();
                    break;
                case CGeneratedStage generatedStage when IsWon:
                    generatedStage.Complete();
                    break;
                case CArenaStage:
                    Player.GameModes.Arena.LostStage();
                    break;
            }
        }

        /// <summary>
        /// Called for won fights after CompleteStage, so the star counts and dungeon.IsCompleted
        /// already include this stage. Arena and tutorial have nothing to do here.
        /// </summary>
        private void CheckQuests()
        {
            var index = CurrentStage.Index;
            switch (GameMode)
            {
                case EGameMode.ItemDungeons:
                    Player.GameModes.ItemDungeons.Dungeons.UpdateStarsCount();
                    Player.ReportMission(Player.Count(CDeeds.ItemDungeonStageWon(ItemDungeonId, index, maxCountStars, dungeon!.IsCompleted)));
                    break;
                case EGameMode.Campaign:
                    if (isNewCompletedStage)
                        fight.analytics.SetHighestCompletedCampaignStageUserProperty(campaignDifficultyId, ChapterId, index);
                    campaignChapter!.Difficulty.Chapters.UpdateStarsCount();
                    Player.ReportMission(Player.Count(CDeeds.CampaignStageWon(campaignDifficultyId, ChapterId, index, maxCountStars, dungeon!.IsCompleted)));
                    break;
            }
        }

        /// <summary>A fight of a run pays several times over, each time the same.</summary>
        private List<IReward> DrawRewards()
        {
            // Generated stages pay only for a win. Fixed stages are asked after a defeat too, as
            // they get the finish type and the number of dead enemies to decide by.
            if (stage is not CFixedStage fixedStage)
                return IsWon ? ((CGeneratedStage)stage).GetRewards() : [];

            // A coefficient of 3 joins three draws into one list in a series; 0 or less still
            // gives one draw.
            var draws = FightInfo.MultiBattleSettings == null ? 1 : Math.Max(1, CGameValuesConfig.Currencies.MultibattleRewardCoef);
            return [.. Enumerable.Range(0, draws).SelectMany(_ => fixedStage.GetRewards(fightFinishType, stage.GetCountEnemies(), fight.countDeadEnemies))];
        }

        private void ShowResult()
        {
            // The menu must not cover a lesson with an open task, so it waits for the tutorial's
            // event. The sequence is noted now, because another may be active by the time the
            // event comes.
            if (fight.lessons is { IsActive: true, HasActiveTask: true })
            {
                isFirstFightTutorial = fight.lessons.ActiveSequenceId == ETutorialSequenceId.FirstFight;
                fight.lessons.OnTutorialActiveChanged.AddListener(TryOpenResultMenu);
                return;
            }

            if (FightInfo.MultiBattleSettings == null && IsWon && GameMode == EGameMode.Campaign)
                fight.oracle.TryShow(ChapterId, CurrentStage.Index, stageBegin: false);
            if (GameMode == EGameMode.Tutorial)
                fight.gameMenuManager.ShowFirstFightTutorialCurtain();
            else
                OpenResultMenu();
        }

        private void TryOpenResultMenu(bool isTutorialActive)
        {
            // Goes on listening as long as a task is open. After that the listener is removed
            // before anything opens, so that later tutorial events do not open the menu again.
            if (isTutorialActive && fight.lessons.HasActiveTask)
                return;

            fight.lessons.OnTutorialActiveChanged.RemoveListener(TryOpenResultMenu);
            if (isFirstFightTutorial)
                fight.gameMenuManager.ShowFirstFightTutorialCurtain();
            else
                OpenResultMenu();
        }

        /// <summary>
        /// Passes the stars of this fight, not the best ones, while isNewCompletedStage compares
        /// with earlier fights.
        /// </summary>
        private void OpenResultMenu() => fight.gameMenuManager.OpenFightResultMenu(
            stageRewards,
            campaignDifficultyId,
            campaignChapter,
            dungeon,
            CurrentStage.Index,
            countStars,
            fightFinishType,
            fight.dataHeroes,
            fight,
            isNewCompletedStage);

        private void ReportArena()
        {
            var arena = Player.GameModes.Arena;
            fight.analytics.ArenaFightEnd(
                fightFinishType,
                Player.League.Division,
                Player.League.GetPlayerPosition(),
                Player.League.GetLeagueDay(),
                (CurrentStage as CArenaStage)?.IsBotEnemy ?? false,
                Seconds,
                fight.playerController.AutoPlay,
                CGameValuesConfig.ArenaConfig.WinStreaks[arena.WinStreak],
                DeadRatio,
                arena.GetCountRemainingStage());
        }

        private void ReportFight()
        {
            // Adds the last stretch, from the last recorded second to the end, at the speed it ran
            // with. With 20 seconds at speed 1 and 10 at speed 2 the sum is 20 + 2 * 10 = 40, and
            // 40 / 30 gives an average of 1.33. A fight of 0 seconds reports 0 instead of dividing
            // by zero. Arena fights stop here, as ReportArena has already told of them.
            fight.speedMultipliedByTime += fight.prevTimeScale * (Seconds - fight.lastElapsedSeconds);
            if (GameMode == EGameMode.Arena)
                return;

            fight.analytics.FightEnd(
                GameMode,
                ItemDungeonId,
                ChapterId,
                CurrentStage.Index,
                campaignDifficultyId,
                fightFinishType,
                Seconds,
                Seconds == 0 ? 0 : fight.speedMultipliedByTime / Seconds,
                fight.wasAutoPlayOnly,
                FightInfo.MultiBattleSettings != null,
                DeadRatio);
        }
    }
}
