using ServerData;

namespace Client;

public sealed class CAttributeAuraSkillConfig : CAuraSkillConfig<ServerData.CAttributeAuraSkillConfig>
{
    public CAttribute Attribute => TypedServerConfig!.Attribute;

    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CAttributeAuraSkill(this, sourceAgent, level, fightProvider);

    /// <summary>Small values are parts of a stat, large ones amounts. Plain damage is always an amount.</summary>
    public override string GetDescription(int level, CQrTranslation translation) => translation.GetText(
        "Skill.Description.Aura.Attribute",
        translation.GetAttributeName(Attribute.Id),
        Attribute.Value < 1 && Attribute.Id != EAttributeId.Damage ? CDescriptionNumbers.PlainPercent(Attribute.Value) + "%" : CDescriptionNumbers.General(Attribute.Value));
}
