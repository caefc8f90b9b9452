/*
 * Serves assets from bundles that are already open, matching the name of the bundle exactly with
 * the name of the EBundleId member. A bundle that is not open is logged and gives null.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Finds assets in the bundles that are open.</summary>
public sealed class CBundleManager : CBundleManagerBase
{
    public override T? LoadItem<T>(SBundleLink pBundleLink, EBundleCacheType pCacheItem, bool pLoadSubassets) where T : class
    {
        var bundle = (EBundleId)pBundleLink.BundleId;
        if (Bundle.Loaded.FirstOrDefault(open => open.Name == bundle.ToString()) is { } loaded)
            return loaded.Load<T>(pBundleLink.Object.FileName, pLoadSubassets);

        CDebug.LogError($"{pBundleLink.Object.FileName} is asked for, but the bundle {bundle} is not open");
        return null;
    }

    /// <summary>
    /// A name that is no EBundleId becomes 0, and all zeros are dropped.
    /// </summary>
    public override int[] GetLoadedBundleIds() =>
        [.. Bundle.Loaded.Select(open => Enum.TryParse<EBundleId>(open.Name, out var id) ? (int)id : 0).Where(id => id != 0)];
}
