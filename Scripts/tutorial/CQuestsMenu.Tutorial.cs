using ServerData;

namespace Client;

public sealed partial class CQuestsMenu
{
    /// <summary>Begins the lessons about missions once the cards are in their places.</summary>
    private void TryShowTutorial()
    {
        var tutorial = player.Tutorial;
        if (tutorial.IsActive)
        {
            tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpClaimPrevQuest);
            tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpClaimQuest);
            tutorial.TryActivateTutorial(ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpClaimPrevQuest);
            tutorial.TryActivateTutorial(ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpClaimQuest);
        }

        tutorial.TryActivateTutorial(ETutorialSequenceId.ProgressionQuestAfterLevelUp, ETutorialTaskId.ProgressionQuestAfterLevelUpClaimReward);
        missions.CurrentCard?.TryActivateTutorial();
    }

    /// <summary>The lesson goes on in the window of the new level, if one is coming. Otherwise the main menu begins it.</summary>
    private void TryTeachRankUp()
    {
        if (player.ProgressionQuests.CurrentProgressionQuest.Index == CTutorialConfig.RankUpStartProgressionQuestIndex + 1
            && mainMenuManager.PlayerProgress.LastPlayerLevel < player.LevelProgress.Level)
            player.Tutorial.TryActivateTutorial(ETutorialSequenceId.RankUp, ETutorialTaskId.RankUpInitBlockBeforeLevelUp);
    }

    /// <summary>After a claim the next mission may lead to the next step.</summary>
    private void TryGoOnWithTutorial()
    {
        missions.CurrentCard?.TryActivateTutorial();
        var index = player.ProgressionQuests.CurrentProgressionQuest.Index;
        if (index == CTutorialConfig.FirstLevelUpNextProgressionQuestIndex)
            player.Tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpGoToHeroesMenu);
        else if (index == CTutorialConfig.SecondLevelUpNextProgressionQuestIndex)
            player.Tutorial.TryActivateTutorial(ETutorialSequenceId.SecondLevelUp, ETutorialTaskId.SecondHeroLevelUpGoToHeroesMenu);
    }
}
