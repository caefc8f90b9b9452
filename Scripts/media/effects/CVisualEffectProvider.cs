/*
 * Registers the effects a fight may need with the pool data, and later spawns them.
 * SpawnCommonVisualEffect looks up the config of a common effect and goes through
 * SpawnVisualEffect, then sets the delay and the place.
 */
using Engine;

namespace Client;

/// <summary>Takes effects from their pools and shows them.</summary>
public class CVisualEffectProvider
{
    private static readonly EVisualEffectId[] Impacts = [EVisualEffectId.ImpactFire, EVisualEffectId.ImpactWater, EVisualEffectId.ImpactAir, EVisualEffectId.ImpactAether];

    private CVisualEffectConfigManager visualEffectConfigManager = null!;
    private CPoolManager poolManager = null!;

    private void Ctor(CVisualEffectConfigManager visualEffectConfigManager, CPoolManager poolManager)
    {
        this.visualEffectConfigManager = visualEffectConfigManager;
        this.poolManager = poolManager;
    }

    /// <summary>Everybody can be healed and hit, by whatever skill.</summary>
    public void RegisterPoolData(CPoolData poolData, int maxAllyCount, int maxEnemyCount)
    {
        // The larger side sets the count: with 3 allies and 5 enemies, each effect is registered
        // with 5.
        var count = Math.Max(maxAllyCount, maxEnemyCount);
        foreach (var config in visualEffectConfigManager.GetCommonVisualEffectConfigs())
            config.RegisterPoolData(poolData, count);
        // An impact without a config is skipped.
        foreach (var impact in Impacts)
            visualEffectConfigManager.GetConfig(impact)?.RegisterPoolData(poolData, count);
    }

    /// <summary>None for an effect without a look.</summary>
    public virtual CVisualEffect? SpawnCommonVisualEffect(ECommonVisualEffect effect, Transform agent) =>
        visualEffectConfigManager.GetCommonVisualEffectConfig(effect) is { } config
            ? SpawnVisualEffect(config.VisualConfig)?.SetDelay(config.Delay).SetParentPosition(agent)
            : null;

    /// <summary>
    /// The key must match CVisualEffectPoolId.GetId, which casts the same enum. Spawn resets the
    /// delay to 0 and starts the particles, so a delay has to be set on the effect returned here.
    /// </summary>
    public virtual CVisualEffect? SpawnVisualEffect(CVisualEffectConfig config) => poolManager.Get<CVisualEffect>((int)config.Id)?.Spawn(config);
}
