namespace ServerData;

/// <summary>Drives an enemy from its position.</summary>
public sealed class CForcedMoveSkillConfig(ESkillId skillId, int maxLevel, int cooldown, CSkillModification? modification)
    : CModificationSkillConfig(skillId, maxLevel, modification, cooldown);
