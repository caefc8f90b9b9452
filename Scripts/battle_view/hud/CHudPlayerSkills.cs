/*
 * Turns clicks on a skill row into the skill that is handed to the player controller. The base row
 * calls SelectFirstSkill when it is filled and TrySelectSkill on a click; the latter clears the
 * old button, then reuses the former.
 */
namespace Client;

/// <summary>The skills of the hero for whom the player chooses. One of them is always selected.</summary>
public sealed class CHudPlayerSkills : CHudSkills
{
    private CPlayerController playerController = null!;
    private CTooltipManager tooltipManager = null!;

    public CHudSkillButton? SelectedSkillButton { get; private set; }

    public void Init(CPlayerController playerController, CTooltipManager tooltipManager)
    {
        (this.playerController, this.tooltipManager) = (playerController, tooltipManager);
        Init();
    }

    protected override void SelectFirstSkill(CHudSkillButton button)
    {
        SelectedSkillButton = button;
        button.SetSelected(true);
        // A skill that is not a CUsableSkill reaches the controller as null.
        playerController.SetSkillSelected(button.CurrentSkill as CUsableSkill);
    }

    protected override void TrySelectSkill(CHudSkillButton button)
    {
        if (button.IsSelected)
            return;

        var result = button.CurrentSkill!.CanBeUsed();
        if (result == ECanUseSkillResult.CanUse)
        {
            SelectedSkillButton?.SetSelected(false);
            SelectFirstSkill(button);
        }
        else
        {
            // The result's number is part of the text key, so renumbering the enum changes which
            // text is found.
            tooltipManager.SetTextLocalizedSimpleTooltip($"Skill.CanUseSkillResult.{(int)result}");
        }
    }
}
