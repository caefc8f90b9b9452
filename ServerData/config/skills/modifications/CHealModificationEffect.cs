namespace ServerData;

public sealed class CHealModificationEffect(
    ERelativeTarget target,
    float healCoef,
    CSkillModificationPart? infoPart = null,
    bool ignoreOriginal = false) : CSkillModificationEffectInfo(infoPart, ignoreOriginal)
{
    public ERelativeTarget Target { get; } = target;

    /// <summary>The part of its maximum health that each target gets back.</summary>
    public float HealCoef { get; } = healCoef;
}
