/*
 * Deals a hit of its own to the fighters that Target picks out, with DamageCoef as its strength.
 */
namespace ServerData;

public sealed class CDamageModificationEffect(
    ERelativeTarget target,
    float damageCoef,
    CSkillModificationPart? infoPart = null,
    bool ignoreOriginal = false) : CSkillModificationEffectInfo(infoPart, ignoreOriginal)
{
    public ERelativeTarget Target { get; } = target;
    public float DamageCoef { get; } = damageCoef;
}
