/*
 * Revives the fighters that Target picks out; it carries no amount of health.
 */
namespace ServerData;

public sealed class CReviveModificationEffect(ERelativeTarget target, CSkillModificationPart? infoPart = null, bool ignoreOriginal = false)
    : CSkillModificationEffectInfo(infoPart, ignoreOriginal)
{
    public ERelativeTarget Target { get; } = target;
}
