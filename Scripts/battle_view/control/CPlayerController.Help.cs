/*
 * Counts how long the player hesitates over a chosen skill and then points at a good move.
 * UpdateHelp adds to playerActionWaitTime; when the sum reaches the delay, ShowArrow gets a move
 * from FindBestMove and points at its target or at its skill button. HideArrow drops the found
 * move, and SetSkillSelected calls it when the choice differs from that move.
 */
using System.Numerics;
using System.Text;
using Engine;

namespace Client;

/// <summary>An arrow points out a good move to those who hesitate.</summary>
public sealed partial class CPlayerController
{
    private const float ArrowEnemyRotation = 130;
    private const float ArrowAllyRotation = 300;

    /// <summary>Seconds of real time.</summary>
    private const float HelpArrowDelay = 6;

    [Authored] private CUiArrow? uiArrow;

    private ILessons lessons = null!;
    private float playerActionWaitTime;

    public bool UseHelpArrow { get; set; }
    public CUsableSkill? BestUsableSkill { get; set; }
    public IGameTargetable? BestSelectedTarget { get; set; }

    /// <summary>The player has hesitated for long enough.</summary>
    private bool ShowHelpArrow => !fightController.IsBossRound && !player.BaseInfo.IsNewPlayer && playerActionWaitTime >= HelpArrowDelay;

    /// <summary>
    /// Forgets the found move, so that the next ShowArrow searches anew. It also clears
    /// UseHelpArrow, which stops the count until the flag is set again, as SetCurrentAgent does.
    /// </summary>
    public void HideArrow(bool resetTimer)
    {
        UseHelpArrow = false;
        BestUsableSkill = null;
        BestSelectedTarget = null;
        uiArrow?.Hide();
        hud.SkillHint.Hide(false);
        if (resetTimer)
            playerActionWaitTime = 0;
    }

    public void ShowArrow()
    {
        if (BestSelectedTarget == null)
            FindBestMove();
        if (BestSelectedTarget == null)
            return;

        // A found target means that BestUsableSkill is set, so SelectedSkill cannot be null in
        // this branch.
        if (SelectedSkill == BestUsableSkill)
        {
            var screenPoint = cameraManager.MainCamera.WorldToScreen(BestSelectedTarget.ClickPosition);
            var isEnemy = SelectedSkill!.TargetConfig.TargetType == ETargetType.Enemy;
            uiArrow?.Show(screenPoint, Vector3.Zero, isEnemy ? ArrowEnemyRotation : ArrowAllyRotation, null);
            TryShowSkillHint();
        }
        else if (Array.Find(hud.Skills.SkillButtons, button => button.CurrentSkill == BestUsableSkill) is { } skillButton)
        {
            uiArrow?.Follow((RectTransform)skillButton.Transform);
        }
    }

    public void TryShowSkillHint()
    {
        if (player.LevelProgress.ShowSkillHint && hud.Skills.SelectedSkillButton is { } button)
            hud.SkillHint.TryShow(button);
    }

    private void UpdateHelp()
    {
        // ShowHelpArrow ends the count once the arrow is due, so ShowArrow runs here just in the
        // frame that crosses the delay, say from 5.99 to 6.01.
        if (!UseHelpArrow || lessons.IsActive || currentAgent == null || SelectedSkill == null || AutoPlay || ShowHelpArrow)
            return;

        playerActionWaitTime += Time.UnscaledDelta;
        if (ShowHelpArrow)
            ShowArrow();
    }

    /// <summary>What the game itself would do.</summary>
    private void FindBestMove()
    {
        var skills = currentAgent!.SkillController.UsableSkills;
        // Goes from the last skill down and stops at the first that has a target. If none has one,
        // BestSelectedTarget stays null and no arrow appears.
        for (var i = skills.Count - 1; i >= 0 && BestSelectedTarget == null; i--)
        {
            BestUsableSkill = skills[i];
            BestSelectedTarget = skills[i].GetBestTarget(new StringBuilder());
        }
    }
}
