/*
 * Chooses, when a fight is set up, which lesson or story goes with it. A fight in Tutorial mode
 * gets the first-fight lesson and nothing else. A campaign stage not yet completed gets its story
 * or the affinity hint, and the autoplay lesson may follow in any other fight that meets its
 * conditions. That lesson waits for a ready round and then for the oracle to close, so the two do
 * not overlap. Listeners meant to run once remove themselves first.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Begins the lessons and stories that belong to fights.</summary>
public sealed partial class CFightSceneTutorialController : Component, IInitializable
{
    /// <summary>
    /// Counts from 0, so this is the second stage of the chapter.
    /// </summary>
    private const int AffinityStageIndex = 1;
    private const float FadeDuration = 0.3f;

    /// <summary>Shows which element is strong against which.</summary>
    [Authored] private CanvasGroup affinityHint = null!;

    private CFightController fightController = null!;
    private CQrTutorial tutorial = null!;
    private CInputController inputController = null!;
    private CHud hud = null!;
    private CPlayer player = null!;
    private CPlayerController playerController = null!;
    private CMainCamera mainCamera = null!;
    private COracle oracle = null!;

    private CFightInfo FightInfo => player.CurrentFightInfo;

    /// <summary>
    /// Once the sequence is done this stays false, so later fights do not listen for it.
    /// </summary>
    private bool IsAutoplayReady =>
        player.LevelProgress.IsAutoplayUnlocked && !tutorial.IsSequenceDone(ETutorialSequenceId.Autoplay) && FightInfo.MultiBattleSettings == null;

    public void Initialize()
    {
        if (FightInfo.PlayerGameMode == EGameMode.Tutorial)
        {
            BeginFirstFight();
            return;
        }

        // The pattern also demands a chapter, so Stages is read only when there is one. Completed
        // stages are skipped, so a replay tells no story at its beginning.
        if (FightInfo is { PlayerGameMode: EGameMode.Campaign, Chapter: { } chapter } && !chapter.Stages[FightInfo.StageIndex].IsCompleted)
            BeginNewStage(chapter.Id);
        if (IsAutoplayReady)
            Listen(fightController.OnRoundReady, TeachAutoplayAfterStory);
    }

    private void BeginNewStage(ECampaignChapterId chapterId)
    {
        // Only index 1 of Chapter1 takes the other branch; index 0 there, or index 1 of another
        // chapter, goes to the oracle. On the affinity stage no story is asked for, even when the
        // tutorial declines.
        if (chapterId != ECampaignChapterId.Chapter1 || FightInfo.StageIndex != AffinityStageIndex)
        {
            oracle.TryShow(chapterId, FightInfo.StageIndex, stageBegin: true);
        }
        else if (tutorial.TryActivateTutorial(ETutorialSequenceId.AffinityTutorial, ETutorialTaskId.AffinityTutorialText))
        {
            Tweens.Fade(affinityHint, 1, FadeDuration).Unscaled();
            // Listening starts only after the activation succeeded, so the hint goes with the next
            // task completed.
            Listen(tutorial.OnTaskCompleted, HideAffinityHint);
        }
    }

    private void HideAffinityHint()
    {
        tutorial.OnTaskCompleted.RemoveListener(HideAffinityHint);
        // The fade towards 1 may still be running; without this, both fades would pull at the same
        // group.
        Tweens.KillAll(affinityHint);
        Tweens.Fade(affinityHint, 0, FadeDuration).Unscaled();
    }

    private void TeachAutoplayAfterStory()
    {
        // OnRoundReady comes with each round, and the lesson shall be tried only at the first.
        fightController.OnRoundReady.RemoveListener(TeachAutoplayAfterStory);
        if (oracle.IsActive)
            Listen(oracle.OnBeforeClosed, TeachAutoplay);
        else
            TeachAutoplay();
    }

    private void TeachAutoplay()
    {
        // Needed when the story led here, as the oracle can close again later in the fight. After
        // the direct call there is no such listener to remove.
        oracle.OnBeforeClosed.RemoveListener(TeachAutoplay);
        // The first step is completed as soon as it is asked for, which clears the way for the
        // text step asked for next.
        tutorial.TryActivateTutorial(ETutorialSequenceId.Autoplay, ETutorialTaskId.AutoplayInitBlock);
        tutorial.SetTaskDone(ETutorialTaskId.AutoplayInitBlock);
        tutorial.TryActivateTutorial(ETutorialSequenceId.Autoplay, ETutorialTaskId.AutoplayText);
    }

    /// <summary>
    /// Must run before Initialize, which reads player at once and may use the tutorial, oracle and
    /// fight controller.
    /// </summary>
    private void Ctor(
        CFightController fightController, CQrTutorial tutorial, CInputController inputController, CHud hud, CPlayer player, CPlayerController playerController,
        CMainCamera mainCamera, COracle oracle)
    {
        this.fightController = fightController;
        this.tutorial = tutorial;
        this.inputController = inputController;
        this.hud = hud;
        this.player = player;
        this.playerController = playerController;
        this.mainCamera = mainCamera;
        this.oracle = oracle;
    }
}
