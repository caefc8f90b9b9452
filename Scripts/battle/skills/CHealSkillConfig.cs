/*
 * Supplies the healing coefficient, the allowed targets and the text from the server's values, and
 * creates the CHealSkill that uses them.
 */
using ServerData;

namespace Client;

public sealed class CHealSkillConfig : CUsableSkillConfig<ServerData.CHealSkillConfig>
{
    /// <summary>The part of the greatest health.</summary>
    public float HealCoef => TypedServerConfig!.HealCoef;

    public bool UseOnTeam => TypedServerConfig!.TargetType == ESkillTargetType.Allies;

    /// <summary>
    /// A single ally and the whole team share the same target rule; HasMoreTargets tells them
    /// apart.
    /// </summary>
    public override CTargetConfig Target => TypedServerConfig!.TargetType == ESkillTargetType.Self ? CTargetConfig.User : CTargetConfig.LivingAlly;
    public override bool HasMoreTargets => UseOnTeam;

    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CHealSkill(this, sourceAgent, level, fightProvider);

    public override string GetSkillDescription(int level, CQrTranslation translation)
    {
        var target = TypedServerConfig!.TargetType switch
        {
            ESkillTargetType.Self => "Self",
            ESkillTargetType.Allies => "Allies",
            _ => "Target",
        };
        // A coefficient of 0.25 for the team gives the key Skill.Description.Heal.Allies and the
        // number 25.
        return translation.GetText($"Skill.Description.Heal.{target}", CDescriptionNumbers.PlainPercent(HealCoef));
    }
}
