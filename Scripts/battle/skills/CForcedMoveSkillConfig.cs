namespace Client;

public sealed class CForcedMoveSkillConfig : CMoveSkillConfig<ServerData.CForcedMoveSkillConfig>
{
    private static readonly CTargetConfig LivingEnemy = new(ETargetType.Enemy, ETargetSubtype.Alive, targetNearby: false);

    public override CTargetConfig Target => LivingEnemy;

    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CForcedMoveSkill(this, sourceAgent, level, fightProvider);

    public override string GetSkillDescription(int level, CQrTranslation translation) => translation.GetText("Skill.Description.ForcedMove");
}
