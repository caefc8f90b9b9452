/*
 * Declares the lessons about levelling heroes, ranking them up and claiming missions. Skip
 * conditions often read a captured variable that an earlier step has written, so a lesson holds to
 * the path it began on even when claiming a mission or returning home changes the live state.
 * ActivateTask leaves ActiveTask null when the step asked for is skipped, and two lessons use this
 * to pick another step.
 */
using ServerData;
using static Client.COracle.EPersona;
using static ServerData.ETutorialSequenceId;
using static ServerData.ETutorialTaskId;

namespace Client;

// How heroes grow stronger, and the missions that lead there.
public sealed partial class CQrTutorial
{
    private CQrTutorialSequence DeclareFirstLevelUp()
    {
        // Written by HasClaimed when the two steps about the quests menu are checked. Later steps
        // read the stored value, since claiming raises MissionIndex. If the constant were 4, a
        // player at 4 gets false and keeps it after the claim moves the index to 5, so the
        // level-up text still appears; asking anew would skip it.
        var hasClaimed = false;
        // Set once the go-to button has been used, which makes the two steps that open the heroes
        // menu and the level-up needless. Reverting the lesson clears it, so that they are shown
        // again.
        var usedGoTo = false;
        // FirstHeroLevelUpSelectPotions gets an arrow, but because of isNotDoneOnClick SetTarget
        // joins no click to it, so the step has to be ended by a separate call.
        return new CQrTutorialSequence(FirstLevelUp)
            .SetActivateCondition(() => FirstChapter.Stages[CTutorialConfig.FirstLevelUpStartStageIndex].IsCompleted)
            .SetOnRevert(() => usedGoTo = false)
            .AddTask(Words(FirstHeroLevelUpInitText, Aveline, hidesBackground: false)
                .SetSkipCondition(() => IsAtHome)
                .SetOnAfterDone(() => ActivateTask(FirstHeroLevelUpReturnToMainMenu)))
            .AddTask(Press(FirstHeroLevelUpReturnToMainMenu).SetHideBackground().SetSkipCondition(() => IsAtHome))
            .AddTask(Words(FirstHeroLevelUpOpenQuestsMenuText, Aveline)
                .SetSkipCondition(HasClaimed)
                .SetOnDone(inputController.EnableAllActions)
                .SetOnAfterDone(() => ActivateTask(FirstHeroLevelUpOpenQuestsMenu)))
            .AddTask(InScene(FirstHeroLevelUpOpenQuestsMenu).SetSkipCondition(HasClaimed).SetOnAfterDone(DisableInput))
            .AddTask(Press(FirstHeroLevelUpClaimQuest).SetSkipCondition(() => hasClaimed))
            .AddTask(Words(FirstHeroLevelUpLevelUpText, Aveline).SetSkipCondition(() => hasClaimed).SetOnDone(inputController.EnableAllActions))
            .AddTask(Press(FirstHeroLevelUpGoToHeroesMenu)
                .SetSkipCondition(() => hasClaimed)
                .SetInput(null, disable: true)
                .SetOnDone(inputController.EnableAllActions)
                .SetOnAfterDone(() =>
                {
                    // Has to precede the activation, whose skip condition reads it.
                    usedGoTo = true;
                    ActivateTask(FirstHeroLevelUpOpenHeroesMenu);
                }))
            .AddTask(InScene(FirstHeroLevelUpOpenHeroesMenu).SetSkipCondition(() => usedGoTo).SetOnAfterDone(DisableInput))
            .AddTask(Press(FirstHeroLevelUpOpenLevelUp)
                .SetSkipCondition(() => usedGoTo)
                .SetInput(null, disable: true)
                .SetOnAfterDone(() => ActivateTask(FirstHeroLevelUpDescriptionText)))
            .AddTask(Words(FirstHeroLevelUpDescriptionText, Aveline)
                .SetOnDone(inputController.EnableAllActions)
                .SetOnAfterDone(() => ActivateTask(FirstHeroLevelUpSelectPotions)))
            .AddTask(new CQrTutorialTask(FirstHeroLevelUpSelectPotions).SetShowArrow(isSetToUiButton: true, isNotDoneOnClick: true).SetInput(null, disable: true))
            .AddTask(Press(FirstHeroLevelUpConfirm));

        bool HasClaimed() => hasClaimed = MissionIndex > CTutorialConfig.FirstLevelUpProgressionQuestIndex;
    }

    /// <summary>
    /// With a constant of 5, the lesson waits at index 4, begins at 5 once that mission is complete
    /// and FirstLevelUp is done, and is skipped from 6 on. Away from home, the claim is the first
    /// step.
    /// </summary>
    private CQrTutorialSequence DeclareProgressionQuestAfterLevelUp() => new CQrTutorialSequence(ProgressionQuestAfterLevelUp)
        .SetSkipCondition(() => MissionIndex > CTutorialConfig.ProgressionQuestAfterLevelUpProgressionQuestIndex)
        .SetActivateCondition(() => IsSequenceDone(FirstLevelUp)
            && MissionIndex == CTutorialConfig.ProgressionQuestAfterLevelUpProgressionQuestIndex && player.ProgressionQuests.CurrentProgressionQuest.IsComplete)
        .AddTask(Words(ProgressionQuestAfterLevelUpInitText, Aveline, hidesBackground: false)
            .SetSkipCondition(() => !IsAtHome)
            .SetOnAfterDone(() => ActivateTask(ProgressionQuestAfterLevelUpOpenQuestsMenu)))
        .AddTask(Press(ProgressionQuestAfterLevelUpOpenQuestsMenu).SetSkipCondition(() => !IsAtHome))
        .AddTask(Press(ProgressionQuestAfterLevelUpClaimReward).SetHideBackground().SetInput(null, disable: true, Tap));

    /// <summary>Waits for its time: it never begins, but its steps have numbers.</summary>
    private static CQrTutorialSequence DeclareSecondLevelUp()
    {
        var lesson = new CQrTutorialSequence(SecondLevelUp).SetActivateCondition(() => false);
        // Takes the steps by number, both ends included, and GetValues yields them in ascending
        // order. A new task whose number falls between the two therefore joins this lesson.
        foreach (var id in Enum.GetValues<ETutorialTaskId>())
            if (id is >= SecondHeroLevelUpInitText and <= SecondHeroLevelUpConfirm3)
                lesson.AddTask(new CQrTutorialTask(id));
        return lesson;
    }

    /// <summary>How a finished mission tells of itself, and what it brings.</summary>
    private CQrTutorialSequence DeclareShowCompleteNotification()
    {
        // The player's level when the second claim step begins. If it is 3 then and 4 after the
        // claim, the step for the level-up menu runs; if it is still 3, that step is skipped.
        var level = 0;
        return new CQrTutorialSequence(ShowCompleteNotification)
            .AddTask(Words(ShowCompleteNotificationInitText, Aveline).SetOnAfterDone(() => ActivateTask(ShowCompleteNotificationClickOnTheTable)))
            .AddTask(Press(ShowCompleteNotificationClickOnTheTable))
            .AddTask(Press(ShowCompleteNotificationClaimReward).SetHideBackground()
                .SetSkipCondition(() => MissionIndex == CTutorialConfig.ShowNotificationProgressionQuestIndex)
                .SetOnAfterDone(() => ActivateTask(ShowCompleteNotificationClaimSecondReward)))
            .AddTask(Press(ShowCompleteNotificationClaimSecondReward).SetHideBackground().SetOnActivate(() => level = player.LevelProgress.Level).SetOnAfterDone(() =>
            {
                ActivateTask(ShowCompleteNotificationOpenLevelUpMenu);
                // Null means that the step was skipped because the level did not rise, so the
                // lesson goes on with the next mission.
                if (ActiveTask == null)
                    ActivateTask(ShowCompleteNotificationNavigateToCompleteNextMission);
            }))
            .AddTask(new CQrTutorialTask(ShowCompleteNotificationOpenLevelUpMenu).SetShowBackground().SetHideBackground()
                .SetSkipCondition(() => player.LevelProgress.Level == level))
            .AddTask(Words(ShowCompleteNotificationNavigateToCompleteNextMission, Aveline).SetOnAfterDone(() => ActivateTask(ShowCompleteNotificationOpenTraderMenu)))
            .AddTask(Press(ShowCompleteNotificationOpenTraderMenu).SetHideBackground());
    }

    private CQrTutorialSequence DeclareRankUp()
    {
        // Holds whether the lesson began at home. If so, the opening block, the text and the go-to
        // step are skipped and it starts at RankUpOpenHeroesMenu, whatever IsAtHome says later.
        var isPastBeginning = false;
        // Becomes true after RankUpGoToHeroesMenu; RankUpOpenHeroesMenu and
        // RankUpOpenLevelUpSubmenu are then skipped.
        var usedGoTo = false;
        return new CQrTutorialSequence(RankUp)
            .SetActivateCondition(() => player.LevelProgress.CanHeroRankUp && MissionIndex > CTutorialConfig.RankUpStartProgressionQuestIndex)
            .SetOnRevert(() => usedGoTo = false)
            .AddTask(new CQrTutorialTask(RankUpInitBlockBeforeLevelUp).SetShowBackground().SetHideBackground().SetInput(null, disable: true)
                .SetSkipCondition(() => isPastBeginning = IsAtHome))
            .AddTask(Words(RankUpInitText, Aveline).SetSkipCondition(() => isPastBeginning))
            .AddTask(Press(RankUpGoToHeroesMenu).SetHideBackground().SetSkipCondition(() => isPastBeginning).SetOnAfterDone(() => usedGoTo = true))
            .AddTask(InScene(RankUpOpenHeroesMenu).SetSkipCondition(() => usedGoTo).SetOnAfterDone(DisableInput))
            .AddTask(Press(RankUpOpenLevelUpSubmenu).SetSkipCondition(() => usedGoTo).SetOnAfterDone(() =>
            {
                DisableInput();
                ActivateTask(RankUpSelectHeroText);
            }))
            .AddTask(Words(RankUpSelectHeroText, Aveline).SetOnAfterDone(() => ActivateTask(RankUpSelectHero)))
            .AddTask(Press(RankUpSelectHero).SetHideBackground().SetOnAfterDone(() =>
            {
                // Whoever has trained her already goes on with her rank.
                ActivateTask(RankUpUseXpNectar);
                // For a hero at the top level RankUpUseXpNectar is skipped, and RankUpLvlUpHero,
                // which has the same condition, is passed over with it.
                if (ActiveTask == null)
                    ActivateTask(RankUpAfterLvlUpText);
            }))
            .AddTask(Press(RankUpUseXpNectar).SetHideBackground().SetSkipCondition(IsLessonHeroGrown).SetOnAfterDone(() => ActivateTask(RankUpLvlUpHero)))
            .AddTask(Press(RankUpLvlUpHero).SetHideBackground().SetSkipCondition(IsLessonHeroGrown).SetOnAfterDone(() => ActivateTask(RankUpAfterLvlUpText)))
            .AddTask(Words(RankUpAfterLvlUpText, Aveline).SetOnAfterDone(() => ActivateTask(RankUpSacrificeHero1)))
            .AddTask(Press(RankUpSacrificeHero1).SetHideBackground())
            .AddTask(Press(RankUpSacrificeHero2).SetHideBackground().SetOnAfterDone(() => ActivateTask(RankUpRankUpHero)))
            .AddTask(Press(RankUpRankUpHero).SetHideBackground().SetOnAfterDone(() => ActivateTask(RankUpAfterRankUpText)))
            .AddTask(Words(RankUpAfterRankUpText, Aveline));
    }

    /// <summary>
    /// Looks at the first hero card registered for RankUpSelectHero, which must still be registered
    /// when this is asked. With no list or no card it is false, so the nectar and level-up steps
    /// are shown.
    /// </summary>
    private bool IsLessonHeroGrown() =>
        buttons.GetValueOrDefault(RankUpSelectHero)?.Find(target => target is CHeroCardButton) is CHeroCardButton { Hero.IsMaxLevel: true };
}
