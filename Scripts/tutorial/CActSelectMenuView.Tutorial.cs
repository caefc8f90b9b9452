/*
 * Ties the act selection to two tutorial sequences: ShowLessonsAct hands the tutorial the button
 * its steps point to, and TryShowTutorial asks it to begin those steps.
 */
using ServerData;

namespace Client;

public sealed partial class CActSelectMenuView
{
    /// <summary>All lessons on the map lead to its first act.</summary>
    private void ShowLessonsAct()
    {
        // The first card is read only on Normal, so a card must be in use by then; any other
        // difficulty gives both steps null.
        var act = state.Difficulty?.Id == ECampaignDifficultyId.Normal ? dungeonCardsPool.usedItems[0].Button : null;
        tutorial.SetDynamicTargetButton(ETutorialTaskId.FirstSummoningSelectAct, act);
        tutorial.SetDynamicTargetButton(ETutorialTaskId.SecondSummoningClaimStageFirstTimeRewardSelectAct, act);
    }

    private void TryShowTutorial()
    {
        tutorial.TryActivateTutorial(ETutorialSequenceId.FirstSummoning, ETutorialTaskId.FirstSummoningSelectAct);
        tutorial.TryActivateTutorial(ETutorialSequenceId.SecondSummoning, ETutorialTaskId.SecondSummoningClaimStageFirstTimeRewardSelectAct);
    }
}
