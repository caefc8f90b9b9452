namespace ServerData;

public sealed class CBuffSkillConfig(
    ESkillId id,
    int maxLevel,
    ESkillTargetType targetType,
    CBuffApplication[] buffs,
    int cooldown = 0,
    CSkillModification? modification = null) : CModificationSkillConfig(id, maxLevel, modification, cooldown)
{
    public CBuffSkillConfig(
        ESkillId id,
        int maxLevel,
        ESkillTargetType targetType,
        CBuffApplication buff,
        int cooldown = 0,
        CSkillModification? modification = null) : this(id, maxLevel, targetType, [buff], cooldown, modification)
    {
    }

    public ESkillTargetType TargetType { get; } = targetType;

    /// <summary>What each target gets, in this order. These buffs do not count for the ratings.</summary>
    public CBuffApplication[] Buffs { get; } = buffs;
}
