using System.Collections;

namespace VornEngine;

/// <summary>
/// Some bundles on their way. They come onto this machine by themselves; then <see cref="IsProcessing"/> is false until somebody
/// unpacks them. A request without bundles is done.
/// </summary>
public sealed class CBundleRequest(CBundleManagerBase bundleManager, CLoadingBundleBase[] bundlesToLoad, CLoadingBundleBase[] bundlesToDownload)
{
    /// <summary>Those that are not open.</summary>
    public CLoadingBundleBase[] BundlesToLoad { get; } = bundlesToLoad;

    /// <summary>Those that are not on this machine.</summary>
    public CLoadingBundleBase[] BundlesToDownload { get; } = bundlesToDownload;

    /// <summary>The place of the one that is coming now.</summary>
    public int CurrentDownloadIndex { get; set; }

    public float SizeToDownloadInMb => BundlesToDownload.Sum(bundle => bundle.VornBundle.CachedSizeInMb);
    public float TotalSizeInMb => BundlesToLoad.Sum(bundle => bundle.VornBundle.CachedSizeInMb);

    /// <summary>From 0 to 1, weighted by size.</summary>
    public float DownloadProgress => Share(BundlesToDownload, SizeToDownloadInMb, static bundle => bundle.DownloadProgress);

    /// <inheritdoc cref="DownloadProgress"/>
    public float LoadProgress => Share(BundlesToLoad, TotalSizeInMb, static bundle => bundle.LoadProgress);

    /// <summary>That of the first bundle that has failed.</summary>
    public EBundleLoadResult Error => Array.Find(BundlesToLoad, bundle => bundle.Failed)?.Result ?? EBundleLoadResult.None;

    public bool Failed => Error != EBundleLoadResult.None;
    public bool IsProcessing => !Failed && Array.Exists(BundlesToLoad, bundle => bundle.Result == EBundleLoadResult.Running);

    /// <summary>That of the first pack that the store has not brought.</summary>
    public EPadError PadError => BundlesToDownload.OfType<CLoadingBundlePad>().Select(pack => pack.PadErrorCode).FirstOrDefault(error => error != EPadError.NoError);

    /// <summary>Opens one after the other, up to the first that fails.</summary>
    public IEnumerator UnpackBundles()
    {
        foreach (var bundle in BundlesToLoad)
        {
            if (!Failed && !bundle.BundleInfo.IsLoaded)
                yield return bundle.UnpackBundle();
        }
    }

    /// <summary>Opens all side by side.</summary>
    public void UnpackBundlesNonBlocking()
    {
        foreach (var bundle in BundlesToLoad)
            if (!bundle.BundleInfo.IsLoaded)
                bundleManager.Run(bundle.UnpackBundle());
    }

    /// <summary>Lets some bundles come right after the one that is coming now. They keep their order.</summary>
    /// <returns>How many these are.</returns>
    public int PrioritizeDownload(int[] bundlesToPrioritize)
    {
        var first = CurrentDownloadIndex + 1;
        var next = first;
        for (var i = first; i < BundlesToLoad.Length; i++)
        {
            if (!bundlesToPrioritize.Contains(BundlesToLoad[i].VornBundle.Id))
                continue;

            (BundlesToLoad[i], BundlesToLoad[next]) = (BundlesToLoad[next], BundlesToLoad[i]);
            next++;
        }
        return next - first;
    }

    public void Abort()
    {
        foreach (var bundle in BundlesToLoad)
            bundle.Abort();
    }

    private static float Share(CLoadingBundleBase[] bundles, float size, Func<CLoadingBundleBase, float> progress) =>
        size <= 0 ? 1 : Math.Clamp(bundles.Sum(bundle => progress(bundle) * bundle.VornBundle.CachedSizeInMb) / size, 0, 1);
}
