namespace ServerData;

public sealed class CHealingAuraSkillConfig(ESkillId skillId, float healCoef) : CAuraSkillConfig(skillId)
{
    /// <summary>The part of the maximum health that each heal gives.</summary>
    public float HealCoef { get; } = healCoef;
}
