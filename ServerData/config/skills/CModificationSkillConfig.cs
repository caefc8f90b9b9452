namespace ServerData;

/// <summary>A skill that can do more than its kind says, by conditions and effects that hang on it.</summary>
public abstract class CModificationSkillConfig(
    ESkillId id,
    int maxLevel,
    CSkillModification? modification = null,
    int cooldown = 0,
    int initialCooldown = 0,
    bool singleUse = false,
    CSkillModificationSynergy? synergy = null) : CSkillConfig(id, maxLevel, cooldown, initialCooldown, singleUse)
{
    public CSkillModification? Modification { get; } = modification;

    /// <summary>A second modification, for fights together with one certain hero.</summary>
    public CSkillModificationSynergy? Synergy { get; } = synergy;

    public override float BuffRating => (Modification?.BuffRating ?? 0) + (Synergy?.BuffRating ?? 0);
    public override float DebuffRating => (Modification?.DebuffRating ?? 0) + (Synergy?.DebuffRating ?? 0);
}
