using Engine;
using VornEngine;

namespace Client;

/// <summary>A row with the skills of one fighter, to be read. The first skill stands at the end.</summary>
public class CHudSkills : Component
{
    public readonly CEvent<CHudSkills> OnSkillsChanged = new(true, 0);

    [Authored] private CHudSkillButton[] skillButtons = [];
    [Authored] private CHudSkillDescription skillDescription = null!;

    private bool isInitialized;

    public CHudSkillButton[] SkillButtons => skillButtons;
    public CHudSkillDescription SkillDescription => skillDescription;

    public void Init()
    {
        if (isInitialized)
            return;

        isInitialized = true;
        skillDescription.SetActive(false);
        foreach (var button in skillButtons)
            button.Init(TrySelectSkill, skillDescription);
    }

    /// <summary>Auras are always at work and have no button. When there are too many skills, the later ones are shown.</summary>
    /// <param name="skills">None empties the row.</param>
    /// <param name="canBeSelected">False only shows them.</param>
    public void SetSkills(List<CSkill>? skills, bool canBeSelected)
    {
        var next = (skills?.Count ?? 0) - 1;
        foreach (var button in skillButtons)
        {
            while (next >= 0 && skills![next] is CAuraSkill)
                next--;
            button.SetSkill(next >= 0 ? skills![next] : null, canBeSelected);
            if (next == 0)
                SelectFirstSkill(button);
            next--;
        }
        OnSkillsChanged.Invoke(this);
    }

    protected virtual void SelectFirstSkill(CHudSkillButton button)
    {
    }

    protected virtual void TrySelectSkill(CHudSkillButton button)
    {
    }
}
