/*
 * Guides beginners from the main menu in two ways: an arrow that appears after a pause, and
 * lessons that begin here. SetActivePlayArrow starts or cancels the pause, and
 * TryShowPlayButtonArrow decides at its end whether and where to point. TryShowTutorial asks for
 * lessons according to the stages completed in the first chapter. Both ways share player.Tutorial,
 * so the arrow code keeps its hands off while a lesson is active.
 */
using Engine;
using ServerData;

namespace Client;

public partial class CMainMenuManager
{
    /// <summary>Shows the arrow when the player has looked around long enough.</summary>
    private Routine? progressionQuestArrowCoroutine;

    /// <summary>In seconds.</summary>
    [Authored] private float progressionQuestArrowTimeInterval = 3;

    private CCampaignChapter FirstChapter => player.GameModes.Campaign.FirstChapter;

    /// <summary>Points beginners to where they go on, unless there is something else to look at.</summary>
    public void SetActivePlayArrow(bool isActive)
    {
        // Stopping first means that repeated calls leave one timer at most, and each call begins
        // the pause anew.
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
        // Checked again although SetActivePlayArrow has tested part of it, because a lesson, a
        // marker or another menu state may have come up during the pause.
        if (IsActive() || !player.LevelProgress.CanShowProgressionQuestArrow || player.Tutorial.IsActive || MarkersManager.HasAnyActiveImportantMarker())
            return;

        // When the quest asks for a completed stage the arrow goes to the play button, otherwise
        // to the mission panel.
        var isStageWanted = player.ProgressionQuests.CanShowTutorialArrowForCompleteStageProgressionQuest();
        player.Tutorial.ShowArrowAt(isStageWanted ? hud.PlayButton : hud.MissionPanel);
    }

    /// <summary>No lesson begins while another screen is on its way: that one would cover the lesson's, or take its place.</summary>
    private void SetUpLessons() => player.Tutorial.SetUpHome(canBegin: () => !IsProcessingMenuManagement, isAtHome: () => GetCurrentMenuId() < 0);

    /// <summary>Begins the lessons that belong to the main menu.</summary>
    private void TryShowTutorial()
    {
        if (IsActive())
            return;

        var tutorial = player.Tutorial;
        // Completion is read from the stage itself and not from the last fight, so the lesson can
        // still be offered after a restart or a detour through other menus.
        if (FirstChapter.Stages[CTutorialConfig.FirstLevelUpStartStageIndex].IsCompleted)
        {
            tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpOpenQuestsMenuText);
            tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpOpenHeroesMenu);
        }
        // Stands outside the stage checks, so it is left to the tutorial alone whether this step
        // may begin.
        tutorial.TryActivateTutorial(ETutorialSequenceId.ProgressionQuestAfterLevelUp, ETutorialTaskId.ProgressionQuestAfterLevelUpInitText);
        if (FirstChapter.Stages[CTutorialConfig.SecondLevelUpStartStageIndex].IsCompleted)
        {
            // The step that opens the quests menu may only begin a lesson when none is running.
            // The next request has no such guard, so it can also be made in the middle of a
            // lesson.
            if (!tutorial.IsActive)
                tutorial.TryActivateTutorial(ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpOpenQuestsMenu);
            tutorial.TryActivateTutorial(ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpOpenHeroesMenu);
        }
        // Needs the whole chapter, not a single stage, since the first step is about claiming a
        // reward.
        if (FirstChapter.IsCompleted)
        {
            tutorial.TryActivateTutorial(ETutorialSequenceId.SecondSummoning, ETutorialTaskId.SecondSummoningClaimStageFirstTimeRewardClickOnPlay);
            tutorial.TryActivateTutorial(ETutorialSequenceId.SecondSummoning, ETutorialTaskId.SecondSummoningOpenSummoningMenu);
        }
        // Asked for last, after the other lessons have had their turn in this call.
        tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpOpenHeroesMenu);
    }
}
