namespace Client;

public sealed class CForcedMoveSkillConfig : CMoveSkillConfig<ServerData.CForcedMoveSkillConfig>
{
    public override CTargetConfig Target => CTargetConfig.LivingEnemy;

    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CForcedMoveSkill(this, sourceAgent, level, fightProvider);

    public override string GetSkillDescription(int level, CQrTranslation translation) => translation.GetText("Skill.Description.ForcedMove");

    /// <summary>What else hangs on a push waits for a hit, and there is none.</summary>
    public override string GetDescription(int level, CQrTranslation translation) => GetSkillDescription(level, translation) + translation.GetText("Dot");
}
