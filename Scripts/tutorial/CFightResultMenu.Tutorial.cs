/*
 * Asks the tutorial for lessons once a fight's result is shown, depending on how far the player
 * has come. TryShowTutorial lets only a completed Normal stage outside a multi-battle through,
 * then offers two lessons by stage index. It ends with TryShowNotification, which has narrower
 * conditions of its own.
 */
using ServerData;

namespace Client;

public sealed partial class CFightResultMenu
{
    /// <summary>The first act teaches something new every few stages.</summary>
    private void TryShowTutorial()
    {
        // A fight without a difficulty yields null here, which is not Normal, so it leaves as
        // well.
        if (MultiBattle != null || FightInfo.GetDifficulty()?.Id != ECampaignDifficultyId.Normal || !currentStage.IsCompleted)
            return;

        var tutorial = player.Tutorial;
        // At or beyond the index, so a player who passed that stage without the lesson is still
        // asked on a later one.
        if (currentStage.Index >= CTutorialConfig.FirstLevelUpStartStageIndex)
            tutorial.TryActivateTutorial(ETutorialSequenceId.FirstLevelUp, ETutorialTaskId.FirstHeroLevelUpInitText);
        if (currentStage.Index >= CTutorialConfig.SecondSummoningStartStageIndex)
            tutorial.TryActivateTutorial(ETutorialSequenceId.SecondSummoning, ETutorialTaskId.SecondSummoningInitText);
        TryShowNotification();
    }

    /// <summary>Shows how a finished mission tells of itself.</summary>
    private void TryShowNotification()
    {
        // The order matters: TryActivateTutorial stands last because it starts the lesson, so it
        // may run only when all the other checks have passed.
        if (currentStage is not CFixedStage { Index: CTutorialConfig.ShowNotificationStageIndex, Dungeon: CCampaignChapter { Id: ECampaignChapterId.Chapter1 } act }
            || FightFinishType == EFightFinishType.Lose
            || player.ProgressionQuests.CurrentProgressionQuest.Index > CTutorialConfig.ShowNotificationProgressionQuestIndex
            || act.Stages[CTutorialConfig.ShowNotificationStageIndex + 1].IsCompleted
            || !player.Tutorial.TryActivateTutorial(ETutorialSequenceId.ShowCompleteNotification, ETutorialTaskId.ShowCompleteNotificationInitText))
            return;

        // The index counts from 0, so 1 is added for the number in the text: index 4 would read as
        // stage 5.
        gameMenuManager.CompleteTaskTable?.ShowTutorialNotification(
            translation.GetCompleteProgressionNotificationName(),
            translation.GetText(
                "ProgressionQuests.Description.7.1", CTutorialConfig.ShowNotificationStageIndex + 1, act.IntId, translation.GetDifficultyName(act.Difficulty)));
    }
}
