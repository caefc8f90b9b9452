/*
 * Describes a skill that applies buffs, with the server's TargetType deciding nearly everything:
 * whom it may aim at, whether it covers a team, and which text describes it. CreateSkill turns it
 * into a CApplyBuffSkill, and both Register methods pass the request on to the buffs so that their
 * needs are covered too.
 */
using ServerData;

namespace Client;

public sealed class CApplyBuffSkillConfig : CUsableSkillConfig<CBuffSkillConfig>
{
    public CBuffApplication[] Buffs => TypedServerConfig!.Buffs;
    /// <summary>
    /// RandomAlly and RandomEnemy give false, although Target treats them like the team types.
    /// </summary>
    public bool UseOnTeam => TargetType is ESkillTargetType.Allies or ESkillTargetType.Enemies;

    public override bool HasMoreTargets => UseOnTeam;

    /// <summary>
    /// A target type not listed here throws, so a new one needs its own case.
    /// </summary>
    public override CTargetConfig Target => TargetType switch
    {
        ESkillTargetType.Self => CTargetConfig.User,
        ESkillTargetType.Ally or ESkillTargetType.Allies or ESkillTargetType.RandomAlly => CTargetConfig.LivingAlly,
        ESkillTargetType.Enemy or ESkillTargetType.Enemies or ESkillTargetType.RandomEnemy => CTargetConfig.LivingEnemy,
        _ => throw new InvalidOperationException($"Skill {Name} has invalid TargetType: {TargetType}"),
    };

    private ESkillTargetType TargetType => TypedServerConfig!.TargetType;

    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CApplyBuffSkill(this, sourceAgent, level, fightProvider);

    /// <summary>
    /// The enum member's name is part of the key: Enemies looks up Skill.Description.Cast.Enemies.
    /// </summary>
    public override string GetSkillDescription(int level, CQrTranslation translation) =>
        translation.GetText($"Skill.Description.Cast.{TargetType}", CBuffConfig.GetApplicationText(Buffs, translation));

    public override void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        // Buffs without a config are skipped.
        foreach (var buff in Buffs)
            poolData.BuffConfigManager?.GetConfig(buff.BuffId)?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        base.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
    }

    public override void RegisterGameData(CBundleData bundleData)
    {
        base.RegisterGameData(bundleData);
        foreach (var buff in Buffs)
            bundleData.BuffConfigManager?.GetConfig(buff.BuffId)?.RegisterGameData(bundleData);
    }
}
