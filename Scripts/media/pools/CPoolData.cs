namespace Client;

/// <summary>How many objects of each kind a scene can need at once, collected from all the configs it will use.</summary>
/// <param name="buffConfigManager">Leads skills to the buffs they apply. Merged data has no use for it.</param>
public sealed class CPoolData(CBuffConfigManager? buffConfigManager = null)
{
    public Dictionary<CCharacterModelConfig, int> CharacterModels { get; } = [];
    public Dictionary<CAgentConfig, int> Agents { get; } = [];
    public Dictionary<CProjectileConfig, int> Projectiles { get; } = [];
    public Dictionary<CVisualEffectConfig, int> VisualEffects { get; } = [];
    public Dictionary<CMarkerConfig, int> Markers { get; } = [];
    public HashSet<CAudioClipConfig> AudioClips { get; } = [];
    public HashSet<CAnimationConfig> AnimationConfigs { get; } = [];
    public CBuffConfigManager? BuffConfigManager { get; } = buffConfigManager;

    /// <summary>What a fight needs is what the hungriest of its rounds needs. Agents and markers are counted for all rounds together.</summary>
    public static CPoolData MergePoolDatas(CPoolData[] pools)
    {
        var merged = new CPoolData();
        foreach (var pool in pools)
        {
            KeepMost(merged.CharacterModels, pool.CharacterModels);
            KeepMost(merged.Projectiles, pool.Projectiles);
            KeepMost(merged.VisualEffects, pool.VisualEffects);
            merged.AudioClips.UnionWith(pool.AudioClips);
            merged.AnimationConfigs.UnionWith(pool.AnimationConfigs);
        }
        return merged;
    }

    /// <summary>Each fighter wears a figure of its own.</summary>
    public void AddCharacterModel(CCharacterModelConfig config, int count) => CharacterModels[config] = CharacterModels.GetValueOrDefault(config) + count;

    public void AddAgent(CAgentConfig config, int count) => Agents[config] = Agents.GetValueOrDefault(config) + count;

    /// <summary>Only one fighter acts at a time.</summary>
    public void AddProjectile(CProjectileConfig config, int count) => Projectiles[config] = Math.Max(Projectiles.GetValueOrDefault(config), count);

    public void AddVisualEffect(CVisualEffectConfig config, int count) => VisualEffects[config] = Math.Max(VisualEffects.GetValueOrDefault(config), count);

    public void AddMarkers(CMarkerConfig[] markers, int count)
    {
        foreach (var marker in markers)
            Markers.Add(marker, count);
    }

    public void AddAudioClip(CAudioClipConfig config) => AudioClips.Add(config);

    public void AddAnimationConfig(CAnimationConfig config) => AnimationConfigs.Add(config);

    private static void KeepMost<T>(Dictionary<T, int> into, Dictionary<T, int> from) where T : notnull
    {
        foreach (var (config, count) in from)
            into[config] = Math.Max(into.GetValueOrDefault(config), count);
    }
}
