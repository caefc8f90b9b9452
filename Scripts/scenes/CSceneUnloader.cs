/*
 * Clears tooltips, pooled objects, animations, sounds and the temporary bundle cache before scenes
 * are replaced. CSceneManager calls PrepareUnload right before it starts a change of scenes, also
 * when the player tries again after bundles failed to load. Ctor has to hand over the services
 * first.
 */
using VornEngine;

namespace Client;

/// <summary>Ends what belongs to a scene but lies with services that outlive it.</summary>
public sealed class CSceneUnloader
{
    /// <summary>For services that only higher folders know.</summary>
    public readonly CEvent OnUnload = new();

    private CPoolManager poolManager = null!;
    private CAnimationManager animationManager = null!;
    private CAudioController audioController = null!;
    private CBundleManagerBase bundleManager = null!;
    private CTooltipManager tooltipManager = null!;

    public void PrepareUnload()
    {
        tooltipManager.StopAllTooltips();
        poolManager.ReturnPoolables();
        animationManager.ClearAnimations();
        // Listeners run with pools and animations already cleared, while sounds and the temporary
        // bundle cache are still to go.
        OnUnload.Invoke();
        audioController.StopAll(forcePersistent: true);
        bundleManager.ClearCache(EBundleCacheType.TemporaryCache);
    }

    private void Ctor(
        CPoolManager poolManager, CAnimationManager animationManager, CAudioController audioController,
        CBundleManagerBase bundleManager, CTooltipManager tooltipManager)
    {
        this.poolManager = poolManager;
        this.animationManager = animationManager;
        this.audioController = audioController;
        this.bundleManager = bundleManager;
        this.tooltipManager = tooltipManager;
    }
}
