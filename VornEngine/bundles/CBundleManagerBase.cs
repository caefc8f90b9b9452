using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>Takes an asset that was loaded in the background; none when there is none.</summary>
/// <param name="pCustomData">As it was given with the order.</param>
public delegate void BundleAsyncResult<T>(T? pObject, object? pCustomData);

/// <summary>Knows all bundles, brings them and gives access to their assets. Which ones are needed when is for the game to say.</summary>
public abstract class CBundleManagerBase : Component
{
    private readonly Dictionary<EBundleCacheType, Dictionary<(int Bundle, string Name), HashSet<EngineObject>>> caches = new()
    {
        [EBundleCacheType.TemporaryCache] = [],
        [EBundleCacheType.Persistent] = [],
    };

    private Dictionary<int, CBundleInfo>? bundlesDb;

    /// <summary>The store that brings packs.</summary>
    public IPackDelivery Packs { get; init; } = new CLocalPacks();

    /// <summary>Read when somebody asks for the first time, because the content may still be on its way before.</summary>
    protected IReadOnlyDictionary<int, CBundleInfo> Bundles => bundlesDb ??= ReadTable();

    /// <summary>Whether packs come from the server when the store does not bring them.</summary>
    protected virtual bool UseFallback => true;

    /// <summary>Lets the bundles come onto this machine, one after the other, with those that they name. Nothing is opened yet.</summary>
    public virtual CBundleRequest LoadBundles(int[] pBundles, bool pSimultaneousDownload)
    {
        ClearOldBundles();
        if (AreBundlesLoaded(pBundles))
            return new CBundleRequest(this, [], []);

        var loaders = GetAllBundlesWithDependencies(pBundles).Select(id => CreateLoader(Bundles[id])).ToList();
        var request = new CBundleRequest(
            this, [.. loaders.Where(loader => !loader.BundleInfo.IsLoaded)], [.. loaders.Where(loader => !IsBundleCached(loader.VornBundle.Id))]);
        Run(Download(request, pSimultaneousDownload));
        return request;
    }

    /// <summary>None when the bundle is not open or holds no such asset; the log says which.</summary>
    /// <param name="pLoadSubassets">Whether a part of the asset may be meant, such as a component of a template.</param>
    public virtual T? LoadItem<T>(SBundleLink pBundleLink, EBundleCacheType pCacheItem, bool pLoadSubassets) where T : EngineObject
    {
        if (FindCached<T>(pBundleLink, pCacheItem) is { } cached)
            return cached;

        var name = pBundleLink.Object.FileName;
        if (FindOpen(pBundleLink.BundleId) is not { } bundle)
        {
            CDebug.LogError($"Object {name} typu {typeof(T).Name} Nepodařilo se najít bundle {GetBundleName(pBundleLink.BundleId)} pro {name}");
            return null;
        }
        if (bundle.Load<T>(name, pLoadSubassets) is not { } item)
        {
            CDebug.LogError($"Object {name} typu {typeof(T).Name} nebyl nalezen v bundu {GetBundleName(pBundleLink.BundleId)}");
            return null;
        }

        AddToCache(pBundleLink, item, pCacheItem);
        return item;
    }

    /// <summary>The same without holding up the game. What is at hand is handed over at once.</summary>
    public void LoadItemAsync<T>(SBundleLink pBundleLink, BundleAsyncResult<T> pResult, EBundleCacheType pCacheItem, bool pLoadSubassets, object? pCustomData = null)
        where T : EngineObject
    {
        var name = pBundleLink.Object.FileName;
        if (FindCached<T>(pBundleLink, pCacheItem) is { } cached)
        {
            pResult(cached, pCustomData);
        }
        else if (FindOpen(pBundleLink.BundleId) is { } bundle)
        {
            bundle.LoadAsync<T>(name, pLoadSubassets).Completed.Add(Finish);
        }
        else
        {
            CDebug.LogError($"Nepodařilo se najít bundle {GetBundleName(pBundleLink.BundleId)} pro {name}");
            pResult(null, pCustomData);
        }

        void Finish(T? item)
        {
            if (item == null)
                CDebug.LogError($"object {name} typu {typeof(T).Name} nebyl nalezen v bundu {GetBundleName(pBundleLink.BundleId)}");
            else
                AddToCache(pBundleLink, item, pCacheItem);
            pResult(item, pCustomData);
        }
    }

    /// <summary>A copy of the asset in the scene; none when there is no such asset.</summary>
    public T? Instantiate<T>(SBundleLink pBundleLink, EBundleCacheType pCacheItem, bool pLoadSubAssets) where T : EngineObject =>
        Instantiate<T>(pBundleLink, null, pCacheItem, pLoadSubAssets);

    /// <summary>The copy stands below its parent as the asset stands on its own.</summary>
    public T? Instantiate<T>(SBundleLink pBundleLink, Transform? pParent, EBundleCacheType pCacheItem, bool pLoadSubAssets) where T : EngineObject =>
        LoadItem<T>(pBundleLink, pCacheItem, pLoadSubAssets) is { } item ? Objects.Copy(item, pParent) : null;

    /// <param name="pUnloadoadedObjects">Else whatever was taken from it lives on.</param>
    public void Unload(int pBundle, bool pUnloadoadedObjects) => Bundles.GetValueOrDefault(pBundle)?.Bundle?.Unload(pUnloadoadedObjects);

    /// <summary>It is on this machine, open or not.</summary>
    public bool IsBundleCached(int pBundle) => GetBundleInfo(pBundle)?.VornBundle is { } bundle && (WayOf(bundle) switch
    {
        EBundleType.Local => true,
        EBundleType.PlayDelivery => Packs.IsDownloaded(bundle),
        _ => BundleCache.IsCached(bundle.Filename, bundle.Hash128),
    });

    public bool AreBundlesCached(int[] pBundles) => Array.TrueForAll(pBundles, IsBundleCached);

    public bool IsBundleLoaded(int pBundle) => Bundles.GetValueOrDefault(pBundle) is { IsLoaded: true };

    public bool AreBundlesLoaded(int[] pBundles) => Array.TrueForAll(pBundles, IsBundleLoaded);

    public virtual int[] GetLoadedBundleIds() => [.. Bundles.Where(bundle => bundle.Value.IsLoaded).Select(bundle => bundle.Key)];

    public int[] GetAllBundleIds() => [.. Bundles.Keys];

    /// <summary>Each bundle with those that it names itself, in that order.</summary>
    public IReadOnlyList<int> GetAllBundlesWithDependencies(int[] inputBundles) =>
        [.. inputBundles.SelectMany(id => GetBundleInfo(id) is { } info ? [id, .. info.VornBundle.Dependencies.Where(Bundles.ContainsKey)] : Array.Empty<int>()).Distinct()];

    /// <summary>What still has to come onto this machine.</summary>
    public float GetBundleSizeExceptLoadedInMb(int[] pBundles) =>
        GetAllBundlesWithDependencies(pBundles).Where(id => !IsBundleCached(id)).Sum(id => Bundles[id].VornBundle.CachedSizeInMb);

    /// <summary>In kilobytes, with what these bundles name themselves.</summary>
    public long GetBundleSize(int[] pBundles) => GetAllBundlesWithDependencies(pBundles).Sum(id => Bundles[id].VornBundle.SizeInKb);

    /// <summary>None for a bundle without scenes.</summary>
    public string[]? GetScenesInBundle(int pId) => (Bundles.GetValueOrDefault(pId)?.VornBundle as CSceneAssetBundleBase)?.ContainingScenes;

    /// <summary>Its most important scene; none for a bundle without scenes.</summary>
    public string? GetBundleSceneName(int pBundle) => (GetBundleInfo(pBundle)?.VornBundle as CSceneAssetBundleBase)?.RootSceneName;

    public CBundleInfo? GetBundleInfo(int pId)
    {
        if (!Bundles.TryGetValue(pId, out var info))
            CDebug.LogError($"Bundle {GetBundleName(pId)} není v databázi");
        return info;
    }

    /// <summary>Lets go of the assets that were kept at hand.</summary>
    public void ClearCache(EBundleCacheType pCacheType)
    {
        if (pCacheType != EBundleCacheType.None)
            caches[pCacheType].Clear();
    }

    /// <summary>Takes over a table that has changed.</summary>
    public void ReadAgain()
    {
        bundlesDb = null;
        _ = Bundles;
    }

    protected abstract IEnumerable<CAssetBundleBase> DoInit();

    protected virtual string GetBundleName(int pId) => Bundles.TryGetValue(pId, out var info) ? info.VornBundle.Name : $"{pId}";

    private Dictionary<int, CBundleInfo> ReadTable()
    {
        var bundles = DoInit().ToDictionary(bundle => bundle.Id, bundle => new CBundleInfo(bundle));
        if (CConfigVorn.Instance is { UseBundles: false })
        {
            foreach (var closed in bundles.Values.Where(bundle => !bundle.IsLoaded).Select(bundle => bundle.VornBundle))
                Bundle.OpenNow(closed.StreamingAssetsPath, closed.Crc);
        }
        return bundles;
    }

    private T? FindCached<T>(SBundleLink link, EBundleCacheType cache) where T : EngineObject => cache == EBundleCacheType.None ? null
        : caches[cache].GetValueOrDefault((link.BundleId, link.Object.FileName))?.OfType<T>().FirstOrDefault(item => item.Exists());

    private void AddToCache(SBundleLink link, EngineObject item, EBundleCacheType cache)
    {
        if (cache == EBundleCacheType.None)
            return;

        var key = (link.BundleId, link.Object.FileName);
        if (!caches[cache].TryGetValue(key, out var known))
            caches[cache].Add(key, known = []);
        known.Add(item);
    }

    /// <summary>What has come with the game opens when it is asked for, even if nobody has said so before.</summary>
    private Bundle? FindOpen(int id)
    {
        if (Bundles.GetValueOrDefault(id) is not { } info)
            return null;

        return info.Bundle ?? (WayOf(info.VornBundle) == EBundleType.Local ? Bundle.OpenNow(info.VornBundle.StreamingAssetsPath, info.VornBundle.Crc) : null);
    }

    /// <summary>Earlier versions are never needed again.</summary>
    private void ClearOldBundles()
    {
        foreach (var info in Bundles.Values)
            if (info.VornBundle.DeliveryType != EBundleType.Local)
                BundleCache.DropOtherVersions(info.VornBundle.Filename, info.VornBundle.Hash128);
    }

    private CLoadingBundleBase CreateLoader(CBundleInfo info) => WayOf(info.VornBundle) switch
    {
        EBundleType.Local => new CLoadingBundleLocal(info),
        EBundleType.PlayDelivery => new CLoadingBundlePad(info, Packs, UseFallback),
        _ => new CLoadingBundleWeb(info, info.VornBundle.DownloadPath),
    };

    /// <summary>As it comes with these settings.</summary>
    private static EBundleType WayOf(CAssetBundleBase bundle) => CConfigVorn.Instance!.BundleOfflineMode ? EBundleType.Local
        : bundle.DeliveryType == EBundleType.PlayDelivery && !CConfigVorn.Instance.AllowBundlePAD ? EBundleType.Remote
        : bundle.DeliveryType;

    /// <summary>Goes on until all have come or one has failed. Then the others are not wanted any more.</summary>
    private IEnumerator Download(CBundleRequest request, bool simultaneously)
    {
        for (var i = 0; i < request.BundlesToLoad.Length; i = request.CurrentDownloadIndex + 1)
        {
            request.CurrentDownloadIndex = i;
            if (simultaneously)
                Run(request.BundlesToLoad[i].Download());
            else
                yield return request.BundlesToLoad[i].Download();
            if (request.Failed)
                break;
        }
        while (request.IsProcessing)
            yield return null;
        if (request.Failed)
            AbortRest(request);
    }

    private static void AbortRest(CBundleRequest request)
    {
        foreach (var bundle in request.BundlesToLoad)
            if (bundle.Result == EBundleLoadResult.Running)
                bundle.Abort();
    }
}
