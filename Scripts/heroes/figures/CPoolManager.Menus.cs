using VornEngine;

namespace Client;

/// <summary>The pools of screens that show a hero.</summary>
public sealed partial class CPoolManager
{
    /// <summary>Gives up the pools of the last fight. One hero at a time is shown.</summary>
    public void SetupMenuPools()
    {
        var needs = new CPoolData();
        needs.AddAgent(agentConfigManager.GetConfig(EAgentId.MenuAgent)!, 1);
        CreatePools<CMenuAgent>(needs);
        audioController.LoadAudios(needs.AudioClips, false);
    }

    /// <summary>Makes a hero ready to be shown. Its bundles are open already.</summary>
    public void AddHeroToMenuPool(CHeroConfig heroConfig)
    {
        var model = heroConfig.ModelConfig;
        if (bundleManager.LoadItem<CPoolIdBase>(model.ModelPrefab, EBundleCacheType.None, pLoadSubassets: true) is { } template)
            GetOrCreatePoolController(typeof(CCharacterModel)).AddPrefab(template);

        var needs = new CPoolData();
        foreach (var animation in model.AnimationConfig?.GetMenuAnimationSet() ?? [])
            animation.RegisterPoolData(needs, maxEnemyCount: 1, maxAllyCount: 1);
        model.OverrideStepAudio?.RegisterPoolData(needs, 1, 1);
        foreach (var clip in needs.AudioClips)
            audioController.LoadAudio(clip);
        animationManager.LoadAnimations(needs.AnimationConfigs);
    }

    /// <summary>Gives up all figures that were shown.</summary>
    public void ClearMenuModels() => GetPoolController(typeof(CCharacterModel))?.Init(null, pRemoveExcess: true);
}
