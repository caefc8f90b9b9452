using Engine;
using ServerData;

namespace Client;

public partial class CMainMenuManager
{
    /// <summary>Shows the arrow when the player has looked around long enough.</summary>
    private Routine? progressionQuestArrowCoroutine;

    /// <summary>In seconds.</summary>
    [Authored] private float progressionQuestArrowTimeInterval = 3;

    private CCampaignChapter FirstChapter => player.GameModes.Campaign.GetDifficulty(ECampaignDifficultyId.Normal)!.Chapters.Get(ECampaignChapterId.Chapter1);

    /// <summary>Points beginners to where they go on, unless there is something else to look at.</summary>
    public void SetActivePlayArrow(bool isActive)
    {
        Stop(progressionQuestArrowCoroutine);
        progressionQuestArrowCoroutine = null;
        if (isActive && player.LevelProgress.CanShowProgressionQuestArrow)
            progressionQuestArrowCoroutine = Run(ShowPlayArrowLater());
        else if (!player.Tutorial.IsActive)
            player.Tutorial.HideArrow();
    }

    private System.Collections.IEnumerator ShowPlayArrowLater()
    {
        yield return Wait.Seconds(progressionQuestArrowTimeInterval);
        TryShowPlayButtonArrow();
    }

    private void TryShowPlayButtonArrow()
    {
        if (IsActive() || !player.LevelProgress.CanShowProgressionQuestArrow || player.Tutorial.IsActive || MarkersManager.HasAnyActiveImportantMarker())
            return;

        var isStageWanted = player.ProgressionQuests.CanShowTutorialArrowForCompleteStageProgressionQuest();
        player.Tutorial.ShowArrowAt(isStageWanted ? hud.PlayButton : hud.MissionPanel);
    }

    /// <summary>
    /// What the player has learned elsewhere need not be taught here. And no lesson begins while another screen is on its way: that
    /// one would cover the lesson's, or take its place.
    /// </summary>
    private void SetLessonConditions()
    {
        player.Tutorial.SetActivateCondition(() => !IsProcessingMenuManagement);
        Add(ETutorialTaskId.SecondSummoningReturnToMainMenu, () => FirstChapter.IsCompleted);
        Add(ETutorialTaskId.SecondSummoningClaimStageFirstTimeReward, () => FirstChapter.Stages[^1].GetAvailableRewards() <= 0);
        Add(ETutorialTaskId.FirstHeroLevelUpReturnToMainMenu, () => FirstChapter.Stages[CTutorialConfig.FirstLevelUpStartStageIndex].IsCompleted);
        Add(ETutorialTaskId.SecondHeroLevelUpReturnToMainMenu, () => FirstChapter.Stages[CTutorialConfig.SecondLevelUpStartStageIndex].IsCompleted);

        void Add(ETutorialTaskId task, Func<bool> condition) => player.Tutorial.AddCustomSkipCondition(task, () => GetCurrentMenuId() < 0 && condition());
    }

    /// <summary>Begins the lessons that belong to the main menu.</summary>
    private void TryShowTutorial()
    {
        if (IsActive())
            return;

        var tutorial = player.Tutorial;
        if (FirstChapter.Stages[CTutorialConfig.FirstLevelUpStartStageIndex].IsCompleted)
        {
            tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpOpenQuestsMenuText);
            tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpOpenHeroesMenu);
        }
        var mission = player.ProgressionQuests.CurrentProgressionQuest;
        if (mission is { IsComplete: true } && mission.Index == CTutorialConfig.ProgressionQuestAfterLevelUpProgressionQuestIndex)
            tutorial.TryActivateTutorial(ETutorialSequenceId.ProgressionQuestAfterLevelUp, ETutorialTaskId.ProgressionQuestAfterLevelUpInitText);
        if (FirstChapter.Stages[CTutorialConfig.SecondLevelUpStartStageIndex].IsCompleted)
        {
            if (!tutorial.IsActive)
                tutorial.TryActivateTutorial(ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpOpenQuestsMenu);
            tutorial.TryActivateTutorial(ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpOpenHeroesMenu);
        }
        if (FirstChapter.IsCompleted)
        {
            tutorial.TryActivateTutorial(ETutorialSequenceId.SecondSummoning, ETutorialTaskId.SecondSummoningClaimStageFirstTimeRewardClickOnPlay);
            tutorial.TryActivateTutorial(ETutorialSequenceId.SecondSummoning, ETutorialTaskId.SecondSummoningOpenSummoningMenu);
        }

        if (tutorial.IsSequenceDone(ETutorialSequenceId.RankUp) || !player.LevelProgress.CanHeroRankUp
            || mission == null || mission.Index <= CTutorialConfig.RankUpStartProgressionQuestIndex)
            return;

        tutorial.AddCustomSkipCondition(ETutorialTaskId.RankUpInitBlockBeforeLevelUp, () => true);
        tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpOpenHeroesMenu);
    }
}
