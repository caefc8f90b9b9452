using Engine;

namespace Client;

/// <summary>The skills of the hero for whom the player chooses.</summary>
public sealed class CHudPlayerSkills : Component
{
    public CHudSkillButton[] SkillButtons { get; } = [];
    public CHudSkillButton? SelectedSkillButton => null;
    public CHudSkillDescription? SkillDescription => null;

    /// <summary>None empties the row.</summary>
    public void SetSkills(List<CSkill>? skills, bool canBeSelected)
    {
    }
}
