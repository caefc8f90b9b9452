using ServerData;

namespace Client;

/// <summary>Raises a stat of those whom it reaches.</summary>
public sealed class CAttributeAuraSkill(CAttributeAuraSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CAuraSkill(skillConfig, owner, level, fightProvider)
{
    // The same object is added and removed, and no other aura has it.
    private readonly CAttribute attribute = new(skillConfig.Attribute.Id, skillConfig.Attribute.Value);

    protected override CVisualEffectConfig? AuraVisual => skillConfig.AuraVisualConfig;

    protected override void OnAgentApplied(CGameAgent agent) => agent.AttributeController.AddAttribute(attribute);

    protected override void OnAgentRemoved(CGameAgent agent) => agent.AttributeController.RemoveAttribute(attribute);
}
