/*
 * Reads the server's values for an attack, words them for the skill text and creates the
 * CAttackSkill that asks for them while it strikes. The target type decides whether one enemy, all
 * of them or random ones are hit. Only the delay between hits is set on this side.
 */
using Engine;
using ServerData;

namespace Client;

public sealed class CAttackSkillConfig : CUsableSkillConfig<ServerData.CAttackSkillConfig>
{
    /// <summary>Seconds between hits that luck directs.</summary>
    [Authored] private float delayBetweenAttacks = 1;

    /// <summary>
    /// At zero or below, CAttackSkill deals all random hits in one go instead of waiting between
    /// them.
    /// </summary>
    public float DelayBetweenAttacks => delayBetweenAttacks;
    public int AttackCount => TypedServerConfig!.AttackCount;
    public float DamageCoef => TypedServerConfig!.DamageCoef;
    public bool HitAll => TypedServerConfig!.TargetType == ESkillTargetType.Enemies;

    public override CTargetConfig Target => CTargetConfig.LivingEnemy;
    public override bool HasMoreTargets => TypedServerConfig!.TargetType is ESkillTargetType.Enemies or ESkillTargetType.RandomEnemy;

    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CAttackSkill(this, sourceAgent, level, fightProvider);

    public override string GetSkillDescription(int level, CQrTranslation translation)
    {
        // A coefficient of 1.25 reads as 125.
        var damage = CDescriptionNumbers.PlainPercent(DamageCoef);
        return TypedServerConfig!.TargetType switch
        {
            ESkillTargetType.RandomEnemy => translation.GetText("Skill.Description.Attack.Random", AttackCount, damage),
            ESkillTargetType.Enemies => translation.GetText("Skill.Description.Attack.All", damage),
            _ => translation.GetText("Skill.Description.Attack.Single", damage),
        };
    }
}
