using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Settles one fight: its result goes to the server, and once that has answered, the player gets what he has earned. The rewards
/// are drawn from the seed that the last answer brought, so the server draws the same.
/// </summary>
public sealed class CFightEnd(
    CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CErrorMessageManager errorMessageManager, CAnalytics analytics, ILessons lessons)
{
    /// <summary>The player's progress is noted, and no reward given yet.</summary>
    public readonly CEvent<CFightResultInfoTransportData> OnProgress = new(true, 0);

    /// <summary>All is settled. Whoever shows it gives the rewards to the player.</summary>
    public readonly CEvent<CFightOutcome> OnOutcome = new(true, 0);

    private readonly CServerWaitingScreenToken serverWaitingScreenToken = new();

    private CStage stage = null!;
    private CFightResultInfoTransportData result = null!;
    private CEndFightHitResponse? response;

    public bool IsAnswered => response != null;

    private CFightInfo FightInfo => player.CurrentFightInfo;
    private bool IsWon => result.FinishType == EFightFinishType.Win;
    private bool HasNoLosses => result.IsAliveHeroes.Count(isAlive => isAlive) == result.HeroUids.Count(uid => uid >= 0);

    /// <summary>The chapter or dungeon that has the stage; none in the arena.</summary>
    private CDungeon? Dungeon => (stage as CFixedStage)?.Dungeon;

    /// <summary>Tells the server how the fight went.</summary>
    public void Report(CStage stage, CFightResultInfoTransportData result)
    {
        (this.stage, this.result) = (stage, result);
        if (stage is CArenaStage && IsWon)
        {
            player.Count(CDeeds.ArenaFightWon(CGameValuesConfig.ArenaConfig.WinStreaks[player.GameModes.Arena.WinStreak]));
            if (HasNoLosses)
                player.Count(CDeeds.ArenaFightWonWithoutLosses());
        }
        // Not with the answer: until then the rest may have grown, and above the limit nothing grows.
        if (FightInfo.CanReturnEnergy && !IsWon && stage.EntryCosts.Count > 0)
            player.PlayerCurrencies.AddCurrency(stage.EntryCosts[0], null, null, CAnalytics.ECurrencyChangedSource.Fight);
        FightInfo.MultiBattleSettings?.AddPlayTimeSeconds(result.StageTime);
        player.AwaitsFightResult = true;
        SendHit(isRetry: false);
    }

    /// <summary>Call it once, when the server has answered.</summary>
    public void Complete()
    {
        player.League.SetupTransportData(response!.LeagueTransportData);
        var stars = Dungeon?.GetFightStarsRating(result) ?? 0;
        var isStarQuestComplete = player.Count(CDeeds.StarsEarned(result.GameMode, result.DifficultyId, Math.Max(0, stars - stage.StarsCount)));

        var wasCompleted = stage.IsCompleted;
        CompleteStage(stars);
        var isNewCompletedStage = !wasCompleted && stage.IsCompleted;
        OnProgress.Invoke(result);
        player.CompleteTasks.isActive = !lessons.IsActive;
        if (result.GameMode == EGameMode.Tutorial)
        {
            // As the server has just done.
            player.Heroes.RemoveAllHeroes();
            player.PlayerCurrencies.SetFirstSummonCurrencies();
        }
        player.BaseInfo.UnsetNewPlayer();
        if (IsWon)
            CheckQuests(isNewCompletedStage);
        player.ReportMission(isStarQuestComplete);
        FightInfo.MultiBattleSettings?.SetPercentDeathEnemies(stage.GetDeadRatio(result.CountDeadEnemies));

        OnOutcome.Invoke(new CFightOutcome(stage, result.FinishType, stars, DrawRewards(), isNewCompletedStage));
        player.SetStageRewardsGenerationSeed(response.NewStageRewardsGenerationSeed);
        if (isNewCompletedStage)
            player.ReviewsState.TrySetReviewRequest(stage);
        player.CompleteTasks.isActive = true;
    }

    private void SendHit(bool isRetry)
    {
        var request = new CEndFightHitRequest(result, isRetry, playTimeCounter.GetTotalPlayTimeSeconds());
        serverHits.Hit<CEndFightHitRequest, CEndFightHitResponse>(request, serverWaitingScreenToken, delayedWaitingScreen: true)
            .SuccessCallback(answer => response = answer)
            .ErrorCallback(OnError)
            .Go();
    }

    /// <summary>The same result is sent again until somebody takes it.</summary>
    private void OnError(EErrorState errorState)
    {
        FightInfo.ResetMultiBattleData();
        player.CompleteTasks.canShowTasks = true;
        errorMessageManager.ShowErrorState(errorState, () => SendHit(isRetry: true));
    }

    /// <summary>Better stars and times of earlier fights stay.</summary>
    private void CompleteStage(int stars)
    {
        switch (stage)
        {
            case CFixedStage fixedStage when IsWon:
                var isFaster = fixedStage.FastestTime <= 0 || result.StageTime < fixedStage.FastestTime;
                fixedStage.Complete(Math.Max(stage.StarsCount, stars), isFaster ? result.StageTime : fixedStage.FastestTime);
                break;
            case CFixedStage fixedStage:
                fixedStage.SetPreviousStars();
                break;
            case CGeneratedStage generatedStage when IsWon:
                generatedStage.Complete();
                break;
            case CArenaStage:
                player.GameModes.Arena.LostStage();
                break;
        }
    }

    private void CheckQuests(bool isNewCompletedStage)
    {
        switch (Dungeon)
        {
            case CItemDungeon dungeon:
                player.ReportMission(player.Count(CDeeds.ItemDungeonStageWon(dungeon.Id, stage.Index, stage.StarsCount, dungeon.IsCompleted)));
                break;
            case CCampaignChapter chapter:
                var difficulty = chapter.Difficulty;
                if (isNewCompletedStage)
                    analytics.SetHighestCompletedCampaignStageUserProperty(difficulty.Id, chapter.Id, stage.Index);
                player.ReportMission(player.Count(CDeeds.CampaignStageWon(difficulty.Id, chapter.Id, stage.Index, stage.StarsCount, chapter.IsCompleted)));
                break;
        }
    }

    /// <summary>A fight of a run pays several times over, each time the same.</summary>
    private List<IReward> DrawRewards()
    {
        if (stage is not CFixedStage fixedStage)
            return IsWon ? ((CGeneratedStage)stage).GetRewards() : [];

        var draws = FightInfo.MultiBattleSettings == null ? 1 : Math.Max(1, CGameValuesConfig.Currencies.MultibattleRewardCoef);
        return [.. Enumerable.Range(0, draws).SelectMany(_ => fixedStage.GetRewards(result.FinishType, result.CountAllEnemies, result.CountDeadEnemies))];
    }
}
