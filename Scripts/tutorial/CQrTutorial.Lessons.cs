/*
 * Builds the tutorial's lessons as sequences of steps and hands them to AddSequence in Init.
 * Words, Press and InScene give a step its usual form: a speaking narrator, a button of a screen
 * or a thing in the scene. A step passes control on by what it does after it is done, often
 * through GoOn or ActivateTask; where neither is declared, the following step does not begin from
 * here. Conditions and follow-ups read the player's state when they run, so Init has to set the
 * player before they are called.
 */
using Engine;
using ServerData;
using static Client.COracle.EPersona;
using static ServerData.ETutorialSequenceId;
using static ServerData.ETutorialTaskId;
using Progress = Client.CAnalytics.EFirstTimeGameProgress;

namespace Client;

// The lessons in the order in which analytics counts them. Each subject has its own part of this class.
public sealed partial class CQrTutorial
{
    private InputAction Tap => inputController.InputActions.Player.Click;
    /// <summary>
    /// Lessons compare it by order as well as for equality, so they rely on indexes that grow as
    /// missions are claimed.
    /// </summary>
    private int MissionIndex => player.ProgressionQuests.CurrentProgressionQuest.Index;
    private CCampaignChapter FirstChapter => player.GameModes.Campaign.FirstChapter;
    /// <summary>
    /// False as long as isAtHome is not set, so steps that lead home are then not skipped.
    /// </summary>
    private bool IsAtHome => isAtHome?.Invoke() == true;

    public void Init(CPlayer player)
    {
        // The lambdas below look the player up later, but Tap and inputController are read while
        // the lessons are being built, so inputController has to be there before Init is called.
        this.player = player;
        AddSequence(DeclareFirstFight());
        AddSequence(DeclareFirstSummoning());
        AddSequence(new CQrTutorialSequence(AffinityTutorial).AddTask(Words(AffinityTutorialText, Aveline)));
        AddSequence(DeclareFirstLevelUp());
        AddSequence(DeclareProgressionQuestAfterLevelUp());
        AddSequence(DeclareSecondLevelUp());
        AddSequence(DeclareSecondSummoning());
        AddSequence(DeclareShowCompleteNotification());
        AddSequence(DeclareRankUp());
        AddSequence(DeclareArenaDefence());
        AddSequence(DeclareAutoplay());
    }

    /// <summary>
    /// Texts that follow each other are chained by GoOn. The chain stops after FirstFightInit, the
    /// two steps that aim at an enemy, FirstFightCerberusText and FirstFightAfterCerberusText3:
    /// none of these names a successor, so the next step has to be activated by a separate call.
    /// </summary>
    private CQrTutorialSequence DeclareFirstFight() => new CQrTutorialSequence(FirstFight)
        .SetActivateCondition(() => player.BaseInfo.IsNewPlayer)
        .AddTask(new CQrTutorialTask(FirstFightInit).SetInput(null, disable: true, Tap, inputController.InputActions.Player.Point))
        .AddTask(Words(FirstFightFirstEnemyText, Aveline, Progress.FirstFightFirstEnemyTextAppeared)
            .SetOnAfterDone(() => GoOn(FirstFightFirstEnemyText2, Progress.FirstFightFirstEnemyTextDismissed)))
        .AddTask(Words(FirstFightFirstEnemyText2, GrandSummoner, Progress.FirstFightFirstEnemyText2Appeared)
            .SetOnAfterDone(() => GoOn(FirstFightFirstEnemyTarget, Progress.FirstFightFirstEnemyText2Dismissed)))
        .AddTask(InScene(FirstFightFirstEnemyTarget).SetInput(null, disable: true, Tap, inputController.InputActions.Player.Point))
        .AddTask(Words(FirstFightAoeSkillText, GrandSummoner, Progress.FirstFightAoeSkillTextAppeared)
            .SetOnAfterDone(() => GoOn(FirstFightAoeSkillText2, Progress.FirstFightAoeSkillTextDismissed)))
        .AddTask(Words(FirstFightAoeSkillText2, HornedDawnFanatic, Progress.FirstFightAoeSkillText2Appeared)
            .SetOnAfterDone(() => GoOn(FirstFightAoeSkillSelectSkill, Progress.FirstFightAoeSkillText2Dismissed)))
        .AddTask(Press(FirstFightAoeSkillSelectSkill).SetHideBackground().SetInput(null, disable: true, Tap, inputController.InputActions.Player.Point)
            .SetOnAfterDone(() => GoOn(FirstFightAoeSkillSelectEnemy, Progress.SkillSelected)))
        .AddTask(InScene(FirstFightAoeSkillSelectEnemy))
        .AddTask(Words(FirstFightCerberusText, GrandSummoner, Progress.FirstFightCerberusTextAppeared).SetOnAfterDone(() =>
        {
            analytics.FirstTimeGameProgress(Progress.FirstFightCerberusTextDismissed);
            // The text took the actions away, and no step is activated here that would set them
            // anew.
            inputController.EnableAllActions();
        }))
        .AddTask(Words(FirstFightAfterCerberusText, GrandSummonerBeaten, Progress.FirstFightAfterCerberusTextAppeared)
            .SetOnAfterDone(() => GoOn(FirstFightAfterCerberusText2, Progress.FirstFightAfterCerberusTextDismissed)))
        .AddTask(Words(FirstFightAfterCerberusText2, Aveline, Progress.FirstFightAfterCerberusText2Appeared)
            .SetOnAfterDone(() => GoOn(FirstFightAfterCerberusText3, Progress.FirstFightAfterCerberusText2Dismissed)))
        .AddTask(Words(FirstFightAfterCerberusText3, GrandSummonerBeaten, Progress.FirstFightAfterCerberusText3Appeared)
            .SetOnAfterDone(() => analytics.FirstTimeGameProgress(Progress.FirstFightAfterCerberusText3Dismissed)))
        .AddTask(Words(FirstFightDefeatedText, Aveline, Progress.HydraTextShown).SetOnAfterDone(() =>
        {
            analytics.FirstTimeGameProgress(Progress.HydraTextDismissed);
            sceneManager.LoadMainMenu();
        }));

    /// <summary>Fighters are never shown the elements again.</summary>
    private CQrTutorialSequence DeclareAutoplay() => new CQrTutorialSequence(Autoplay)
        .SetActivateCondition(() => player.LevelProgress.IsAutoplayUnlocked)
        .AddTask(new CQrTutorialTask(AutoplayInitBlock).SetShowBackground().SetOnActivate(DisableInput))
        .AddTask(Press(AutoplayText).SetShowOracle(Aveline).SetHideBackground().SetInput(null, disable: true, Tap).SetOnAfterDone(inputController.EnableAllActions));

    private CQrTutorialSequence DeclareArenaDefence() => new CQrTutorialSequence(ArenaDefence)
        .AddTask(Words(ArenaDefenceInitText, Aveline, hidesBackground: false).SetOnAfterDone(() => ActivateTask(ArenaDefenceOpenArenaDefenceMenu)))
        .AddTask(Press(ArenaDefenceOpenArenaDefenceMenu).SetHideBackground().SetOnAfterDone(() => ActivateTask(ArenaDefenceAutoParty)))
        .AddTask(Press(ArenaDefenceAutoParty).SetShowOracle(Aveline).SetHideBackground());

    /// <summary>Somebody speaks, and a click anywhere goes on.</summary>
    private CQrTutorialTask Words(ETutorialTaskId id, COracle.EPersona persona, bool hidesBackground = true)
    {
        // Tap is passed as the action that ends the step, Point as one that stays enabled while
        // others are disabled.
        var task = new CQrTutorialTask(id).SetShowOracle(persona).SetShowBackground().SetInput(Tap, disable: true, inputController.InputActions.Player.Point);
        // Without the hiding, the background stays for the step that follows: ArenaDefenceInitText
        // leaves it up, and ArenaDefenceOpenArenaDefenceMenu takes it down.
        return hidesBackground ? task.SetHideBackground() : task;
    }

    /// <summary>
    /// Counts the text when its step is activated, not when the lesson is declared, and takes the
    /// default of hiding the background.
    /// </summary>
    private CQrTutorialTask Words(ETutorialTaskId id, COracle.EPersona persona, Progress appeared) =>
        Words(id, persona).SetOnActivate(() => analytics.FirstTimeGameProgress(appeared));

    /// <summary>The player presses a button of a screen. Nothing else there answers.</summary>
    private static CQrTutorialTask Press(ETutorialTaskId id) => new CQrTutorialTask(id).SetShowArrow(isSetToUiButton: true);

    /// <summary>The player clicks something that stands in the scene.</summary>
    private static CQrTutorialTask InScene(ETutorialTaskId id) => new CQrTutorialTask(id).SetShowArrow(isSetToUiButton: false);

    private void GoOn(ETutorialTaskId next, Progress step)
    {
        // Counted before the next step is activated, as that may count its own text:
        // FirstFightFirstEnemyTextDismissed thus comes ahead of FirstFightFirstEnemyText2Appeared.
        analytics.FirstTimeGameProgress(step);
        ActivateTask(next);
    }

    /// <summary>Keys and clicks on the scene. Screens still answer to the pointer.</summary>
    private void DisableInput() => inputController.DisableAllActionsExcept();
}
