/*
 * Describes an aura carrying one attribute; its base class fixes one level and ratings of 0.
 */
namespace ServerData;

public sealed class CAttributeAuraSkillConfig(ESkillId skillId, CAttribute attribute) : CAuraSkillConfig(skillId)
{
    public CAttribute Attribute { get; } = attribute;
}
