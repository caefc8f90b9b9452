namespace ServerData;

/// <summary>A skill that nobody uses: an event of the fight fires it.</summary>
public sealed class CPassiveSkillConfig(
    ESkillId id,
    int maxLevel,
    EPassiveSkillTrigger skillTrigger,
    ESkillTargetType targetType,
    int cooldown = 0,
    int initialCooldown = 0,
    bool singleUse = false,
    CSkillModification? modification = null,
    CSkillModificationSynergy? synergy = null,
    bool singleUsePerTarget = false)
    : CModificationSkillConfig(id, maxLevel, modification, cooldown, initialCooldown, singleUse, synergy)
{
    public EPassiveSkillTrigger Trigger { get; } = skillTrigger;

    /// <summary>The fighters whose events count.</summary>
    public ESkillTargetType TargetType { get; } = targetType;

    public bool SingleUsePerTarget { get; } = singleUsePerTarget;
}
