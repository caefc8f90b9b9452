namespace ServerData;

public sealed class CHealSkillConfig(
    ESkillId id,
    int maxLevel,
    ESkillTargetType targetType,
    float healCoef,
    int cooldown,
    CSkillModification? modification) : CModificationSkillConfig(id, maxLevel, modification, cooldown)
{
    public ESkillTargetType TargetType { get; } = targetType;

    /// <summary>The part of its maximum health that each target gets back.</summary>
    public float HealCoef { get; } = healCoef;
}
