using System.Collections;
using System.Numerics;
using Engine;
using ServerData;

namespace Client;

// The very first fight is a lesson from its beginning to its end, which is a defeat.
public sealed partial class CFightSceneTutorialController
{
    /// <summary>Seconds of game time after which an arrow helps those who hesitate.</summary>
    private const float ArrowDelay = 3;

    /// <summary>From where the arrow comes to a target, in parts of the screen.</summary>
    private static readonly Vector2 ArrowRoot = new(0.65f, 0.1f);

    /// <summary>Whom the player shall click now.</summary>
    private CGameAgent? tutorialEnemyTarget;

    private Routine? arrowDelayTimer;

    private void BeginFirstFight()
    {
        hud.CombatOrder.Object.SetActive(false);
        hud.GameplayControls.Object.SetActive(false);
        hud.SetPauseButtonVisible(false);
        tutorial.TryActivateTutorial(ETutorialSequenceId.FirstFight, ETutorialTaskId.FirstFightInit);
        tutorial.SetTaskDone(ETutorialTaskId.FirstFightInit);
        Listen(fightController.OnRoundReady, TeachRound);
        Listen(fightController.OnStageFightEnd, EndFirstFight);
        Listen(inputController.OnBeforeTargetClicked, OnTargetClicked);
    }

    private void TeachRound()
    {
        switch (fightController.CurrentRound)
        {
            case 1:
                fightController.SetPlayerHeroFirstTurn(EHeroId.GuardianOfLight);
                SetEnemyTarget(ETutorialTaskId.FirstFightFirstEnemyTarget, index: 0);
                tutorial.TryActivateTutorial(ETutorialSequenceId.FirstFight, ETutorialTaskId.FirstFightFirstEnemyText);
                StartArrowTimer(PointAtHint);
                Listen(tutorial.OnTaskCompleted, ForgetHint);
                break;
            case 2:
                fightController.SetPlayerHeroFirstTurn(EHeroId.MasterMeteorite);
                tutorial.AddDynamicTargetButton(ETutorialTaskId.FirstFightAoeSkillSelectSkill, hud.Skills.SkillButtons[1]);
                SetEnemyTarget(ETutorialTaskId.FirstFightAoeSkillSelectEnemy, index: 1);
                tutorial.TryActivateTutorial(ETutorialSequenceId.FirstFight, ETutorialTaskId.FirstFightAoeSkillText);
                break;
            case 3:
                fightController.SetPlayerHeroFirstTurn(EHeroId.GuardianOfLight);
                fightController.SetPlayerHeroFirstTurn(EHeroId.MasterMeteorite);
                fightController.SetPlayerHeroFirstTurn(EHeroId.Marcigold);
                Listen(fightController.OnTurnBegin, HelpLater);
                Listen(playerController.OnBeforeSkillUsed, EndHelp);
                tutorial.TryActivateTutorial(ETutorialSequenceId.FirstFight, ETutorialTaskId.FirstFightCerberusText);
                break;
        }
    }

    private void SetEnemyTarget(ETutorialTaskId taskId, int index)
    {
        tutorialEnemyTarget = fightController.RoundInfo.EnemyGroup.OfType<CGameAgent>().ElementAt(index);
        tutorial.AddTargetable(taskId, tutorialEnemyTarget);
    }

    private void OnTargetClicked(ITargetable target)
    {
        if (target != tutorialEnemyTarget)
            return;

        tutorialEnemyTarget = null;
        var task = fightController.CurrentRound == 1 ? ETutorialTaskId.FirstFightFirstEnemyTarget : ETutorialTaskId.FirstFightAoeSkillSelectEnemy;
        tutorial.SetTaskDone(task);
        tutorial.RemoveTargetable(task);
    }

    /// <summary>From the left, where it hides no words.</summary>
    private void PointAtHint()
    {
        var hint = oracle.HintArea;
        tutorial.ShowAndNavigateArrowTo(new Vector3(hint.X, hint.Center.Y, 0), Vector3.Zero, degrees: 90, newParent: null);
    }

    private void ForgetHint()
    {
        tutorial.OnTaskCompleted.RemoveListener(ForgetHint);
        Stop(arrowDelayTimer);
    }

    private void HelpLater()
    {
        if (fightController.CurrentAgent.DataController.IsPlayer)
            StartArrowTimer(Help);
    }

    /// <summary>Points from the skills at somebody for whom the chosen one is meant.</summary>
    private void Help()
    {
        if (playerController is not { SelectedSkill: not null, PossibleTargets: [var target, ..] } || !mainCamera.TryGetCamera(out var camera))
            return;

        var place = camera.WorldToScreen(target.ClickPosition);
        var way = new Vector2(place.X, place.Y) - ArrowRoot * new Vector2(Screen.Width, Screen.Height);
        tutorial.ShowAndNavigateArrowTo(place with { Z = 0 }, Vector3.Zero, float.RadiansToDegrees(MathF.Atan2(way.X, -way.Y)), newParent: null);
    }

    private void EndHelp(CUsableSkill skill)
    {
        Stop(arrowDelayTimer);
        tutorial.HideArrow();
    }

    private void StartArrowTimer(Action point)
    {
        Stop(arrowDelayTimer);
        arrowDelayTimer = Run(WaitAndPoint(point));
    }

    /// <summary>Points anew in each frame: the player chooses another skill, and many make the window larger now.</summary>
    private static IEnumerator WaitAndPoint(Action point)
    {
        yield return Wait.Seconds(ArrowDelay);
        while (true)
        {
            point();
            yield return null;
        }
    }

    private void EndFirstFight(EFightFinishType finishType)
    {
        Stop(arrowDelayTimer);
        // The key that wins for developers passes over steps that nobody can take any more.
        if (!tutorial.TryActivateTutorial(ETutorialSequenceId.FirstFight, ETutorialTaskId.FirstFightAfterCerberusText))
            tutorial.SetSequenceDone(ETutorialSequenceId.FirstFight);
    }
}
