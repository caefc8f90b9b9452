/*
 * Describes a revive skill to targeting and to the texts: it aims at a dead ally, and the rules'
 * target type decides whether one or several are meant.
 */
using ServerData;

namespace Client;

public sealed class CReviveSkillConfig : CUsableSkillConfig<ServerData.CReviveSkillConfig>
{
    private static readonly CTargetConfig DeadAlly = new(ETargetType.Ally, ETargetSubtype.Dead, targetNearby: false);

    public override CTargetConfig Target => DeadAlly;
    /// <summary>
    /// Any value but Allies, AllyOthers included, gets the single-target text.
    /// </summary>
    public override bool HasMoreTargets => TypedServerConfig!.TargetType == ESkillTargetType.Allies;

    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CReviveSkill(this, sourceAgent, level, fightProvider);

    public override string GetSkillDescription(int level, CQrTranslation translation) =>
        translation.GetText(HasMoreTargets ? "Skill.Description.Revive.Allies" : "Skill.Description.Revive.Target");
}
