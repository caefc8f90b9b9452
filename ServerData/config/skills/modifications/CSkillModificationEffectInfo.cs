namespace ServerData;

/// <summary>An effect that creates hits, heals, buffs or revivals of its own.</summary>
public abstract class CSkillModificationEffectInfo(CSkillModificationPart? part = null, bool ignoreOriginal = false) : CSkillModificationEffect(ignoreOriginal)
{
    /// <summary>Runs on each of them before it takes place, and may prevent it.</summary>
    public CSkillModificationPart? InfoPart { get; init; } = part;
}
