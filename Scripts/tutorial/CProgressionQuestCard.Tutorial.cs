/*
 * Ties the claim and go-to buttons of a mission card to steps of the lessons, so that the tutorial
 * can point at them and end a step when its button is clicked. RefreshLesson picks the pair of
 * step and button from the mission's index, TryActivateTutorial from its completion and kind of
 * config. Both pass it to SetLesson, which keeps the tutorial's targets in line with the lesson
 * field.
 */
using Engine;
using ServerData;

namespace Client;

public sealed partial class CProgressionQuestCard
{
    /// <summary>The step of a lesson that is done with one of the card's buttons.</summary>
    private (ETutorialTaskId Task, Button Button)? lesson;

    /// <summary>The lesson about banners ends here.</summary>
    public void TryActivateTutorial()
    {
        var tutorial = player.Tutorial;
        if (!IsActualMission || tutorial.ActiveSequenceId != ETutorialSequenceId.ShowCompleteNotification)
            return;

        if (Mission.IsComplete)
        {
            var task = config is CUseHeroXpPotionsXTimesProgressionQuestConfig
                ? ETutorialTaskId.ShowCompleteNotificationClaimReward
                : ETutorialTaskId.ShowCompleteNotificationClaimSecondReward;
            SetLesson((task, claimButton));
            // Both claim steps are asked for, as the first has a condition under which it is
            // skipped.
            tutorial.TryActivateTutorial(ETutorialSequenceId.ShowCompleteNotification, ETutorialTaskId.ShowCompleteNotificationClaimReward);
            tutorial.TryActivateTutorial(ETutorialSequenceId.ShowCompleteNotification, ETutorialTaskId.ShowCompleteNotificationClaimSecondReward);
        }
        else if (config is CBuyCurrencyTraderOfferXTimesProgressionQuestConfig)
            SetLesson((ETutorialTaskId.ShowCompleteNotificationOpenTraderMenu, gotoButton));
    }

    private void RefreshLesson() => SetLesson(IsActualMission ? FindLesson() : null);

    private void SetLesson((ETutorialTaskId Task, Button Button)? next)
    {
        // The old pair goes first. With the same pair set again, adding first would change
        // nothing, since the tutorial keeps a button once per task, and the removal would then
        // leave the step without its button.
        if (lesson is { } old)
            player.Tutorial.RemoveDynamicTargetButton(old.Task, old.Button);
        if (next is { } now)
            player.Tutorial.AddDynamicTargetButton(now.Task, now.Button);
        lesson = next;
    }

    private (ETutorialTaskId, Button)? FindLesson()
    {
        var index = config.Index;
        if (player.Tutorial.ActiveSequenceId == ETutorialSequenceId.FirstLevelUp)
        {
            return index == CTutorialConfig.FirstLevelUpProgressionQuestIndex ? (ETutorialTaskId.FirstHeroLevelUpClaimQuest, claimButton)
                : index != CTutorialConfig.FirstLevelUpNextProgressionQuestIndex ? null
                : Mission.IsComplete ? (ETutorialTaskId.SecondHeroLevelUpClaimPrevQuest, claimButton)
                : (ETutorialTaskId.FirstHeroLevelUpGoToHeroesMenu, gotoButton);
        }
        // Reached whenever FirstLevelUp is not the active lesson, so these buttons may be
        // registered before their own lesson begins.
        return index == CTutorialConfig.SecondLevelUpProgressionQuestIndex ? (ETutorialTaskId.SecondHeroLevelUpClaimQuest, claimButton)
            : index == CTutorialConfig.SecondLevelUpNextProgressionQuestIndex && !Mission.IsComplete ? (ETutorialTaskId.SecondHeroLevelUpGoToHeroesMenu, gotoButton)
            : index == CTutorialConfig.RankUpGoToHeroesMenuProgressionQuestIndex ? (ETutorialTaskId.RankUpGoToHeroesMenu, gotoButton)
            : index == CTutorialConfig.ProgressionQuestAfterLevelUpProgressionQuestIndex ? (ETutorialTaskId.ProgressionQuestAfterLevelUpClaimReward, claimButton)
            : null;
    }
}
