/*
 * Tries two lesson steps on the stage list of the normal first chapter: the first card's battle
 * button and, once the chapter is completed, the first-time reward of a configured card.
 */
using ServerData;

namespace Client;

public sealed partial class CStageSelectMenu
{
    private void TryShowTutorial()
    {
        if (dungeon is not CCampaignChapter { Id: ECampaignChapterId.Chapter1, Difficulty.Id: ECampaignDifficultyId.Normal })
            return;

        tutorial.SetDynamicTargetButton(ETutorialTaskId.FirstSummoningSelectLevel, poolStages.usedItems[0].BattleButton);
        tutorial.TryActivateTutorial(ETutorialSequenceId.FirstSummoning, ETutorialTaskId.FirstSummoningSelectLevel);
        if (!dungeon.IsCompleted)
            return;

        var last = poolStages.usedItems[CTutorialConfig.SecondSummoningStartStageIndex];
        tutorial.SetDynamicTargetButton(ETutorialTaskId.SecondSummoningClaimStageFirstTimeReward, last.FirstRewardButton);
        // True only if the player is at this step now, so a lesson that is done or refused does
        // not start ShowStage.
        if (tutorial.TryActivateTutorial(ETutorialSequenceId.SecondSummoning, ETutorialTaskId.SecondSummoningClaimStageFirstTimeReward))
            Run(ShowStage(last.RectTransform));
    }
}
