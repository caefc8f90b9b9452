/*
 * Puts loaded clips into the animation configs and takes them out again, remembering which configs
 * it has filled. Ctor must have supplied the bundle manager before the first load.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Holds the clips that the figures of a scene need.</summary>
public sealed class CAnimationManager
{
    private readonly HashSet<CAnimationConfig> loadedAnimations = [];

    private CBundleManagerBase bundleManager = null!;

    private void Ctor(CBundleManagerBase bundleManager) => this.bundleManager = bundleManager;

    public void LoadAnimations(HashSet<CAnimationConfig> animations)
    {
        // Add is false for a config that is already held, so no clip is loaded twice.
        foreach (var animation in animations.Where(loadedAnimations.Add))
            animation.LoadedAnimation = bundleManager.LoadItem<AnimationClip>(animation.AnimationLink, EBundleCacheType.None, pLoadSubassets: true);
    }

    public void ClearAnimations()
    {
        foreach (var animation in loadedAnimations)
            animation.LoadedAnimation = null;
        // Without this, the next load would skip these configs and leave them without clips.
        loadedAnimations.Clear();
    }
}
