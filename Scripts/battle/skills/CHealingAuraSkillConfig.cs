/*
 * Supplies the healing power and the text of the healing aura, and creates the CHealingAuraSkill
 * that applies it.
 */
namespace Client;

public sealed class CHealingAuraSkillConfig : CAuraSkillConfig<ServerData.CHealingAuraSkillConfig>
{
    /// <summary>The part of the greatest health.</summary>
    public float HealingPower => TypedServerConfig!.HealCoef;

    public override CSkill CreateSkill(CGameAgent sourceAgent, int level, CFightProvider fightProvider) =>
        new CHealingAuraSkill(this, sourceAgent, level, fightProvider);

    /// <summary>
    /// A power of 0.05 reads as 5.
    /// </summary>
    public override string GetDescription(int level, CQrTranslation translation) =>
        translation.GetText("Skill.Description.Aura.Healing", CDescriptionNumbers.PlainPercent(HealingPower));
}
