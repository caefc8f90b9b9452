namespace ServerData;

public sealed class CAttackSkillConfig(
    ESkillId id,
    int maxLevel,
    ESkillTargetType targetType,
    int attackCount,
    float damageCoef,
    int cooldown = 0,
    int initialCooldown = 0,
    bool singleUse = false,
    CSkillModification? modification = null)
    : CModificationSkillConfig(id, maxLevel, modification, cooldown, initialCooldown, singleUse)
{
    public ESkillTargetType TargetType { get; } = targetType;

    /// <summary>The hits on random enemies, each on a newly drawn one. Other attacks hit each target once.</summary>
    public int AttackCount { get; } = attackCount;

    public float DamageCoef { get; } = damageCoef;
}
