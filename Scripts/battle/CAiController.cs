using System.Text;
using VornEngine;

namespace Client;

/// <summary>
/// Chooses for the enemies, and for the party when the player lets it. It tries the skills from the last to the first. Each
/// one knows itself whether it is worth it and on whom.
/// </summary>
public static class CAiController
{
    /// <param name="prefferedTarget">The enemy that the player has marked.</param>
    public static void ControllUnit(CGameAgent unit, CGameAgent? prefferedTarget)
    {
        // Only read when nothing can be done.
        var sb = new StringBuilder().Append("Unit ").Append(unit.Name).Append(" skill usage:");
        var skills = unit.SkillController.UsableSkills;
        for (var i = skills.Count; i > 0; i--)
        {
            var skill = skills[i - 1];
            sb.Append('\n').Append(i).Append(". ").Append(skill.BaseSkillConfig.Id).Append(" - ");
            if (prefferedTarget != null)
            {
                if (skill.CanBeUsedOnTarget(prefferedTarget, forceUse: false) && skill.UseOnTarget(prefferedTarget, forceUse: false))
                    return;

                sb.Append("Cannot use on preffered target. ");
            }
            if (skill.TryUseOnBest(sb))
                return;
        }
        CDebug.LogError($"AI logic got out of skills!\n{sb}", ELogCategory.Harlo);
    }
}
