/*
 * Describes a reviving skill by its targets; its ratings come only from the modification, so
 * without one both are 0.
 */
namespace ServerData;

public sealed class CReviveSkillConfig(
    ESkillId id,
    int maxLevel,
    ESkillTargetType targetType,
    int cooldown,
    CSkillModification? modification) : CModificationSkillConfig(id, maxLevel, modification, cooldown)
{
    public ESkillTargetType TargetType { get; } = targetType;
}
