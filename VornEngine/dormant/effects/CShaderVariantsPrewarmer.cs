using Engine;

namespace VornEngine;

/// <summary>
/// Lists which shaders each bundle needs. Shaders are compiled when they are first used, so nothing has to be prepared and the
/// methods that would do it are empty.
/// </summary>
public sealed class CShaderVariantsPrewarmer
{
    [Authored] private Asset? mainCollection;
    [Authored] private SBundleLink[] collectionsPerBundle = [];

    public Asset? MainCollection => mainCollection;

    public SBundleLink[] GetBundleLinks() => collectionsPerBundle;

    /// <summary>None for a bundle with scenes; none, with an error in the log, for another one that has no list.</summary>
    public Asset? GetCollectionForBundle(int bundleId, CBundleManagerBase bundleManager)
    {
        if (bundleManager.GetScenesInBundle(bundleId) != null)
            return null;

        foreach (var link in collectionsPerBundle)
            if (link.BundleId == bundleId)
                return bundleManager.LoadItem<Asset>(link, EBundleCacheType.Persistent, pLoadSubassets: false);

        EngineLog.Write(LogType.Error, $"Shader kolekce pro bundle {bundleId} nenalezena");
        return null;
    }

    public void Prewarm(int[] bundleIds, CBundleManagerBase bundleManager)
    {
    }

    public void PrewarmMainCollection()
    {
    }
}
