using Engine;
using VornEngine;

namespace Client;

/// <summary>Keeps what comes and goes in fights and on hero screens. What these need stands beside them.</summary>
public sealed partial class CPoolManager : Component
{
    /// <summary>Everything that is out is about to be taken back. Whoever works with it stops now.</summary>
    public readonly CEvent OnReturnPoolables = new();

    private readonly Dictionary<Type, CPoolController> poolControllers = [];

    private CBundleManagerBase bundleManager = null!;
    private CAgentConfigManager agentConfigManager = null!;
    private CAudioController audioController = null!;
    private CAnimationManager animationManager = null!;
    private CPoolController.Factory poolControllerFactory = null!;

    private void Ctor(
        CBundleManagerBase bundleManager, CAgentConfigManager agentConfigManager, CAudioController audioController, CAnimationManager animationManager,
        CPoolController.Factory poolControllerFactory)
    {
        this.bundleManager = bundleManager;
        this.agentConfigManager = agentConfigManager;
        this.audioController = audioController;
        this.animationManager = animationManager;
        this.poolControllerFactory = poolControllerFactory;
    }

    /// <summary>Pools that the data does not ask for are given up.</summary>
    public void CreatePools<TAgent>(CPoolData poolData) where TAgent : CAgent
    {
        try
        {
            CreatePools<CCharacterModel, CCharacterModelConfig>(poolData.CharacterModels, config => config.ModelPrefab);
            CreatePools<TAgent, CAgentConfig>(poolData.Agents, config => config.PrefabLink);
            CreatePools<CProjectile, CProjectileConfig>(poolData.Projectiles, config => config.ProjectilePrefab);
            CreatePools<CVisualEffect, CVisualEffectConfig>(poolData.VisualEffects, config => config.VisualEffectLink);
            CreatePools<CMarkerPoolId, CMarkerConfig>(poolData.Markers, config => config.MarkerLink);
        }
        catch (Exception fault)
        {
            CDebug.LogFatal($"{fault}\nLoadedBundles: {string.Join(',', bundleManager.GetLoadedBundleIds())}");
            throw;
        }
    }

    /// <summary>Takes an object out of its pool. None, with an error in the log, when there are no pools of that class.</summary>
    public T? Get<T>(int id) where T : Component
    {
        if (poolControllers.TryGetValue(typeof(T), out var controller))
            return controller.Get<T>(id);

        CDebug.LogError($"{nameof(CPoolManager)}: Pro pozadovany typ \"{typeof(T)}\" neexistuje pool!", ELogCategory.Ventry);
        return null;
    }

    /// <summary>The pools of that class, else those of its base class; none when there are neither.</summary>
    public CPoolController? GetPoolController(Type poolType) =>
        poolControllers.GetValueOrDefault(poolType) ?? (poolType.BaseType is { } baseType ? poolControllers.GetValueOrDefault(baseType) : null);

    /// <summary>The pools of exactly that class, which are made below this object when they are first needed.</summary>
    public CPoolController GetOrCreatePoolController(Type poolType)
    {
        if (!poolControllers.TryGetValue(poolType, out var controller))
        {
            controller = poolControllerFactory.Create();
            controller.SetHolder(new SceneObject(poolType.Name, Transform).Transform);
            poolControllers.Add(poolType, controller);
        }
        return controller;
    }

    /// <summary>Takes back everything that is out.</summary>
    public void ReturnPoolables()
    {
        OnReturnPoolables.Invoke();
        foreach (var controller in poolControllers.Values)
            controller.Reset();
    }

    private void CreatePools<T, TConfig>(Dictionary<TConfig, int> needs, Func<TConfig, SBundleLink> linkOf) where T : Component where TConfig : notnull
    {
        var templates = new List<CPoolIdBase>();
        foreach (var (config, count) in needs)
        {
            var template = bundleManager.LoadItem<CDynamicPoolSizePoolIdBase>(linkOf(config), EBundleCacheType.TemporaryCache, pLoadSubassets: false)
                ?? throw new InvalidOperationException($"{config} has no template in its bundle");
            templates.Add(template.SetPoolSize(count));
        }
        GetOrCreatePoolController(typeof(T)).Init([.. templates], pRemoveExcess: true);
    }
}
