using Engine;

namespace VornEngine;

/// <summary>Gives access to the assets of bundles.</summary>
public abstract class CBundleManagerBase : Component
{
    /// <summary>None when the bundle is not loaded or holds no such asset; the log says which.</summary>
    /// <param name="pLoadSubassets">Whether a part of the asset may be meant, such as a component of a template.</param>
    public abstract T? LoadItem<T>(SBundleLink pBundleLink, EBundleCacheType pCacheItem, bool pLoadSubassets) where T : EngineObject;
}
