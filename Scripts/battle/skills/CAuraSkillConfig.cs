using Engine;

namespace Client;

/// <summary>What all auras have in common.</summary>
public abstract class CAuraSkillConfig<T> : CTypedSkillConfig<T> where T : ServerData.CSkillConfig
{
    /// <summary>A beam to those whom the aura reaches.</summary>
    [Authored] private CVisualEffectConfig? auraVisualConfig;

    public CVisualEffectConfig? AuraVisualConfig => auraVisualConfig;

    public override string NameKey => "Skill.Name.Aura";

    public override void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount) =>
        auraVisualConfig?.RegisterPoolData(poolData, maxFriendlyTargetCount);

    public override void RegisterGameData(CBundleData bundleData) => auraVisualConfig?.RegisterData(bundleData);
}
