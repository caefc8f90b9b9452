/*
 * Ties a character id to its model, its movements and its sounds, and registers what a scene must
 * load for it. OnEnable fills in what was not authored, first the model link and then the
 * movements derived from it, so it has to run before anything is registered. Menus and fights then
 * register different parts, while the pool data gets what a fight uses.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>A figure with its movements and its voice.</summary>
public class CCharacterModelConfig : CConfig<ECharacterId>, IIHaveBundleLinks, IPoolDataRegistrable
{
    [Authored] private SBundleLink modelPrefab;

    /// <summary>By default those that the figure has by itself.</summary>
    [Authored] private CAnimationGroupConfig? animationConfig;

    [Authored] private CAudioGroupConfig? deathAudio;
    [Authored] private CAudioGroupConfig? impactAudio;

    /// <summary>For those whose steps sound the same on any ground.</summary>
    [Authored] private CAudioGroupConfig? overrideStepAudio;

    public SBundleLink ModelPrefab => modelPrefab;
    public CAnimationGroupConfig? AnimationConfig => animationConfig;
    public CAudioGroupConfig? DeathAudio => deathAudio;
    public CAudioGroupConfig? ImpactAudio => impactAudio;
    public CAudioGroupConfig? OverrideStepAudio => overrideStepAudio;

    /// <summary>Both are numbered alike.</summary>
    private EBundleId OwnBundle =>
        Id < ECharacterId.HydraBoss ? EBundleId.HeroPeasant + (Id - ECharacterId.Peasant) : EBundleId.HydraBoss + (Id - ECharacterId.HydraBoss);

    /// <summary>
    /// Names the model only; the bundles of movements and sounds are collected by the Register
    /// methods.
    /// </summary>
    public virtual SBundleLink[] GetBundleLinks() => [modelPrefab];

    protected override void OnEnable()
    {
        // OwnBundle counts an id's distance from the first of its kind: the id two after Peasant
        // gets the bundle two after HeroPeasant, and HydraBoss itself gets EBundleId.HydraBoss. A
        // new id must therefore stand at the same distance in both enums.
        modelPrefab = CBundleLinks.Or(modelPrefab, OwnBundle, Id.ToString());
        // Comes after the link is settled, because OfFigure takes both the bundle and the clip
        // names from it. An authored group is kept.
        animationConfig ??= CAnimationGroupConfig.OfFigure(modelPrefab);
    }

    public virtual void RegisterPoolData(CPoolData poolData, int maxEnemyTargetCount, int maxFriendlyTargetCount)
    {
        poolData.AddCharacterModel(this, 1);
        animationConfig?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        deathAudio?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        impactAudio?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
        overrideStepAudio?.RegisterPoolData(poolData, maxEnemyTargetCount, maxFriendlyTargetCount);
    }

    /// <summary>
    /// Death and impact sounds are left out, since the menu's movements include neither a hit nor a
    /// death. Steps are heard in both, as figures run in menus too.
    /// </summary>
    public virtual void RegisterMenuData(CBundleData bundleData)
    {
        bundleData.AddBundle(modelPrefab.BundleId);
        animationConfig?.RegisterMenuData(bundleData);
        overrideStepAudio?.RegisterData(bundleData);
    }

    public virtual void RegisterGameData(CBundleData bundleData)
    {
        bundleData.AddBundle(modelPrefab.BundleId);
        animationConfig?.RegisterGameData(bundleData);
        deathAudio?.RegisterData(bundleData);
        impactAudio?.RegisterData(bundleData);
        overrideStepAudio?.RegisterData(bundleData);
    }
}
