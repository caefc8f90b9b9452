using Engine;

namespace VornEngine;

/// <summary>Gives access to the assets of bundles.</summary>
public abstract class CBundleManagerBase : Component
{
    /// <summary>None when the bundle is not loaded or holds no such asset; the log says which.</summary>
    /// <param name="pLoadSubassets">Whether a part of the asset may be meant, such as a component of a template.</param>
    public abstract T? LoadItem<T>(SBundleLink pBundleLink, EBundleCacheType pCacheItem, bool pLoadSubassets) where T : EngineObject;

    public abstract int[] GetLoadedBundleIds();

    /// <summary>Lets go of the assets that were kept at hand.</summary>
    public virtual void ClearCache(EBundleCacheType pCacheType)
    {
    }

    /// <summary>A copy of the asset in the scene; none when there is no such asset.</summary>
    public T? Instantiate<T>(SBundleLink pBundleLink, EBundleCacheType pCacheItem, bool pLoadSubAssets) where T : EngineObject =>
        Instantiate<T>(pBundleLink, null, pCacheItem, pLoadSubAssets);

    /// <summary>The copy stands below its parent as the asset stands on its own.</summary>
    public T? Instantiate<T>(SBundleLink pBundleLink, Transform? pParent, EBundleCacheType pCacheItem, bool pLoadSubAssets) where T : EngineObject =>
        LoadItem<T>(pBundleLink, pCacheItem, pLoadSubAssets) is { } item ? Objects.Copy(item, pParent) : null;
}
