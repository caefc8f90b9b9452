using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>How a hero looks. What it can do stands in the rules, under the same id.</summary>
public sealed class CHeroConfig : CConfig<EHeroId>, IPoolDataRegistrable
{
    [Authored] private CCharacterModelConfig modelConfig = null!;
    [Authored] private EBundleId targetBundle;
    [Authored] private CHero.SHeroSceneCameraSettings heroSceneCameraSettings;
    [Authored] private CVisualEffectConfig? impactVisualOverride;

    private Sprite? heroIcon;

    public ServerData.CHeroConfig ServerDataConfig => CGameValuesConfig.Heroes.GetHeroConfig(Id);

    public CCharacterModelConfig ModelConfig => modelConfig;

    /// <summary>The portrait. Most of them come only with the main menu, so it is looked up when somebody shows it.</summary>
    public Sprite HeroIcon => heroIcon.Exists() ? heroIcon : heroIcon = Content.Find<Sprite>($"Heroes/{Id}")!;

    public EBundleId TargetBundle => targetBundle;
    public CHero.SHeroSceneCameraSettings HeroSceneCameraSettings => heroSceneCameraSettings;

    /// <summary>Seen on whoever this hero hits, in place of what its affinity shows.</summary>
    public CVisualEffectConfig? ImpactVisualOverride => impactVisualOverride;

    public bool IsBoss => ServerDataConfig.IsBoss;
    public ESkillId[] Skills => ServerDataConfig.Skills;
    public EFactionId Faction => ServerDataConfig.Faction;
    public EHeroRole Role => ServerDataConfig.Role;
    public EHeroRarity Rarity => ServerDataConfig.Rarity;
    public EAffinity Affinity => ServerDataConfig.Affinity;
    public CEquipmentConfig Equipment => ServerDataConfig.EquipmentConfig;

    public long GetMaxXp(int level) => ServerDataConfig.GetMaxXp(level);
    public float GetHealth(int level) => ServerDataConfig.GetHealth(level);
    public float GetDamage(int level) => ServerDataConfig.GetDamage(level);
    public float GetDefense(int level) => ServerDataConfig.GetDefense(level);
    public float GetSpeed(int level) => ServerDataConfig.GetSpeed(level);
    public float GetCritChance(int level) => ServerDataConfig.GetCritChance(level);
    public float GetCritDamage(int level) => ServerDataConfig.GetCritDamage(level);
    public float GetAccuracy(int level) => ServerDataConfig.GetAccuracy(level);
    public float GetResistance(int level) => ServerDataConfig.GetResistance(level);

    /// <summary>Tells how many objects of each kind a fight with this hero needs.</summary>
    public void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        modelConfig.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        impactVisualOverride?.RegisterPoolData(poolData, maxEnemyTargetCount);
    }

    /// <summary>Tells which bundles show this hero in a menu.</summary>
    public void RegisterMenuData(CBundleData bundleData) => modelConfig.RegisterMenuData(bundleData);

    /// <summary>Tells which bundles a fight with this hero needs.</summary>
    public void RegisterGameData(CBundleData bundleData)
    {
        modelConfig.RegisterGameData(bundleData);
        foreach (var skill in Skills)
            bundleData.SkillConfigManager.GetConfig(skill)?.RegisterGameData(bundleData);
        if (impactVisualOverride != null)
            bundleData.AddBundle(impactVisualOverride.VisualEffectLink.BundleId);
    }
}

public sealed class CHeroConfigManager : CConfigManager<EHeroId, CHeroConfig>;
