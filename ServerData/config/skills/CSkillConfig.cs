namespace ServerData;

/// <summary>The rules of one skill. Kinds of skills are told apart by their class.</summary>
public abstract class CSkillConfig(ESkillId id, int maxLevel, int cooldown = 0, int initialCooldown = 0, bool singleUse = false)
{
    public ESkillId Id { get; } = id;
    public int MaxLevel { get; } = maxLevel;

    /// <summary>The owner's turns until the skill can be used again; 0 allows it in every turn.</summary>
    public int Cooldown { get; } = cooldown;

    /// <summary>The turns until its first use in a fight.</summary>
    public int InitialCooldown { get; } = initialCooldown;

    /// <summary>Once in a fight.</summary>
    public bool SingleUse { get; } = singleUse;

    /// <summary>How many positive buffs the skill's modifications can apply.</summary>
    public abstract float BuffRating { get; }

    /// <summary>How many negative buffs the skill's modifications can apply. It counts towards a hero's power.</summary>
    public abstract float DebuffRating { get; }
}
