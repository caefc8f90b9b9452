/*
 * Declares the two lessons about summoning heroes: the first goes from the scrolls to the start of
 * a mission, the second from the last gift of the first chapter back to the scrolls. Clicks on the
 * scene need the input actions, so these are enabled before an InScene step and disabled after it,
 * when buttons of screens take over. The second lesson can begin at home or elsewhere, with the
 * gift taken or not; two captured variables note this in early skip conditions, and later steps
 * read them.
 */
using static Client.COracle.EPersona;
using static ServerData.ETutorialSequenceId;
using static ServerData.ETutorialTaskId;
using Progress = Client.CAnalytics.EFirstTimeGameProgress;

namespace Client;

// How heroes come to the player, and the way to the first stage.
public sealed partial class CQrTutorial
{
    /// <summary>
    /// Steps that end with GoOn begin the next one themselves. Those that end with Tell, such as
    /// FirstSummoningSummonHero1, just count progress, so the step after them has to be activated
    /// by a separate call.
    /// </summary>
    private CQrTutorialSequence DeclareFirstSummoning() => new CQrTutorialSequence(FirstSummoning)
        .AddTask(Words(FirstSummoningInitText, Aveline)
            .SetOnDone(inputController.EnableAllActions)
            .SetOnAfterDone(() => GoOn(FirstSummoningAfterInitTextArrow, Progress.SummoningTextDismissed)))
        .AddTask(InScene(FirstSummoningAfterInitTextArrow).SetOnAfterDone(() =>
        {
            analytics.FirstTimeGameProgress(Progress.SummoningMenuOpened);
            // FirstSummoningInitText enabled the actions so that the scene could be clicked. The
            // following steps are buttons, which still answer without them.
            DisableInput();
        }))
        .AddTask(Press(FirstSummoningChooseUncommonScroll).SetOnAfterDone(() => GoOn(FirstSummoningSummonHero1, Progress.UncommonScrollSelected)))
        .AddTask(Press(FirstSummoningSummonHero1).SetInput(null, disable: true).SetOnAfterDone(Tell(Progress.Hero1Summoning)))
        .AddTask(Press(FirstSummoningSummonHero2).SetShowsNewHero().SetOnAfterDone(Tell(Progress.Hero2Summoning)))
        .AddTask(Press(FirstSummoningBackToSummoningMenu).SetShowsNewHero().SetOnAfterDone(Tell(Progress.AfterHero2SummonedClickedBack)))
        .AddTask(Press(FirstSummoningChooseRareScroll).SetOnAfterDone(() => GoOn(FirstSummoningSummonHero3, Progress.RareScrollSelected)))
        .AddTask(Press(FirstSummoningSummonHero3).SetOnAfterDone(Tell(Progress.Hero3Summoned)))
        .AddTask(Press(FirstSummoningSummoningDoneBackToSummoningMenu).SetShowsNewHero().SetOnAfterDone(Tell(Progress.AfterHero3SummonedClickedBack)))
        .AddTask(Press(FirstSummoningSummoningDoneBackToMainMenu).SetOnAfterDone(() => GoOn(FirstSummoningBeforePlayButtonText, Progress.ClickedBackToMainMenu)))
        .AddTask(Words(FirstSummoningBeforePlayButtonText, Aveline, hidesBackground: false)
            .SetOnDone(inputController.EnableAllActions)
            .SetOnAfterDone(() => GoOn(FirstSummoningClickOnPlay, Progress.FirstSummoningBeforePlayButtonText)))
        .AddTask(Press(FirstSummoningClickOnPlay).SetOnAfterDone(() => GoOn(FirstSummoningSelectCampaign, Progress.ModeSelectOpened)))
        .AddTask(Press(FirstSummoningSelectCampaign).SetOnAfterDone(Tell(Progress.CampaignModeSelected)))
        .AddTask(Press(FirstSummoningSelectAct).SetOnAfterDone(Tell(Progress.ActSelected)))
        .AddTask(Press(FirstSummoningSelectLevel).SetOnAfterDone(() => GoOn(FirstSummoningSelectAutoParty, Progress.LevelSelected)))
        .AddTask(Press(FirstSummoningSelectAutoParty).SetOnAfterDone(() => GoOn(FirstSummoningStartMission, Progress.AutoPartyClicked)))
        .AddTask(Press(FirstSummoningStartMission).SetOnAfterDone(Tell(Progress.StartMissionClicked)));

    /// <summary>Leads from the end of the first act to its last gift, and on to the scrolls that it brings. The fight's result leads to the gift by itself.</summary>
    private CQrTutorialSequence DeclareSecondSummoning()
    {
        // Written by the skip condition of SecondSummoningInitText and kept, because IsAtHome
        // changes once the player returns to the main menu, while later steps must know where the
        // lesson began.
        var beginsAtHome = false;
        // Written in the skip condition of SecondSummoningClaimStageFirstTimeRewardClickOnPlay,
        // which has to be asked before the steps that read it. The assignment stands left of the
        // ||, so it runs even if the lesson began away from home.
        var isGiftTaken = false;
        // Begun at home with one reward left, the lesson starts with the click on play and leads
        // through campaign and act to the gift. At home with 0 left, it starts at
        // SecondSummoningOpenSummoningMenu. Begun elsewhere with a reward left, it shows the text
        // and the way home, skips play, campaign and act, and goes on at the gift.
        return new CQrTutorialSequence(SecondSummoning)
            .AddTask(Words(SecondSummoningInitText, Aveline, hidesBackground: false)
                .SetSkipCondition(() => beginsAtHome = IsAtHome)
                .SetOnAfterDone(() => ActivateTask(SecondSummoningReturnToMainMenu)))
            .AddTask(Press(SecondSummoningReturnToMainMenu).SetHideBackground().SetSkipCondition(() => beginsAtHome))
            .AddTask(Press(SecondSummoningClaimStageFirstTimeRewardClickOnPlay)
                .SetSkipCondition(() => (isGiftTaken = IsAtHome && FirstChapter.Stages[^1].GetAvailableRewards() <= 0) || !beginsAtHome)
                .SetInput(null, disable: true, Tap)
                .SetOnAfterDone(() => ActivateTask(SecondSummoningClaimStageFirstTimeRewardSelectCampaign)))
            .AddTask(Press(SecondSummoningClaimStageFirstTimeRewardSelectCampaign).SetSkipCondition(() => isGiftTaken || !beginsAtHome))
            .AddTask(Press(SecondSummoningClaimStageFirstTimeRewardSelectAct).SetSkipCondition(() => isGiftTaken || !beginsAtHome))
            .AddTask(Press(SecondSummoningClaimStageFirstTimeReward)
                .SetSkipCondition(() => isGiftTaken)
                .SetOnAfterDone(() => ActivateTask(SecondSummoningGotoSummoningMenuText)))
            .AddTask(Words(SecondSummoningGotoSummoningMenuText, Aveline, hidesBackground: false)
                .SetSkipCondition(() => isGiftTaken)
                .SetOnAfterDone(() => ActivateTask(SecondSummoningCloseLevelSelect)))
            .AddTask(Press(SecondSummoningCloseLevelSelect)
                .SetSkipCondition(() => isGiftTaken)
                .SetOnAfterDone(() => ActivateTask(SecondSummoningCloseActSelect)))
            .AddTask(Press(SecondSummoningCloseActSelect)
                .SetSkipCondition(() => isGiftTaken)
                .SetOnAfterDone(() => ActivateTask(SecondSummoningCloseGameModeSelect)))
            .AddTask(Press(SecondSummoningCloseGameModeSelect).SetHideBackground()
                .SetSkipCondition(() => isGiftTaken)
                .SetOnAfterDone(() =>
                {
                    // Comes before the activation: the next target stands in the scene and cannot
                    // be clicked while the actions are disabled.
                    inputController.EnableAllActions();
                    ActivateTask(SecondSummoningOpenSummoningMenu);
                }))
            .AddTask(InScene(SecondSummoningOpenSummoningMenu).SetOnAfterDone(DisableInput))
            .AddTask(Press(SecondSummoningChooseUncommonScroll).SetInput(null, disable: true).SetOnAfterDone(() => ActivateTask(SecondSummoningSummonHero1)))
            .AddTask(Press(SecondSummoningSummonHero1).SetInput(null, disable: true))
            .AddTask(Press(SecondSummoningSummonHero2).SetShowsNewHero())
            .AddTask(Press(SecondSummoningCloseHeroScene).SetShowsNewHero())
            .AddTask(Press(SecondSummoningCloseSummoningMenu).SetOnAfterDone(() => ActivateTask(SecondSummoningLastText)))
            .AddTask(Words(SecondSummoningLastText, Aveline).SetOnAfterDone(() =>
            {
                // The last text disabled the actions and no step follows, so they are given back
                // here.
                inputController.EnableAllActions();
                analytics.SecondSummoningTutorialCompleted();
                player.ReviewsState.TrySetReviewRequest(SecondSummoningLastText);
            }));
    }

    /// <summary>
    /// Returns a delegate, so progress is counted when the step is over and not while the lesson is
    /// being declared. Unlike GoOn, it activates nothing.
    /// </summary>
    private Action Tell(Progress step) => () => analytics.FirstTimeGameProgress(step);
}
