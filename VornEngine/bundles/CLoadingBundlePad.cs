/*
 * Asks the store for a pack and, if that fails and useFallback is set, hands over to a web loader.
 * Once that loader exists, result, progress and opening come from it instead of from the pack.
 * Download has to run before UnpackBundle, since Open relies on the request or the web loader that
 * Download leaves behind.
 */
using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>A bundle that the store brings.</summary>
/// <param name="useFallback">Whether it comes from the server when the store does not bring it.</param>
public sealed class CLoadingBundlePad(CBundleInfo bundleInfo, IPackDelivery packs, bool useFallback) : CLoadingBundleBase(bundleInfo)
{
    private IPackRequest? downloadRequest;
    private BundleOpening? loadRequest;
    private CLoadingBundleWeb? fallbackLoader;

    /// <summary>Why the store has not brought it.</summary>
    public EPadError PadErrorCode => downloadRequest?.Error ?? EPadError.NoError;

    public override EBundleLoadResult Result => fallbackLoader?.Result ?? base.Result;
    public override float DownloadProgress => fallbackLoader?.DownloadProgress ?? (packs.IsDownloaded(VornBundle) ? 1 : downloadRequest?.Progress ?? 0);
    public override float LoadProgress => fallbackLoader?.LoadProgress ?? loadRequest?.Progress ?? 0;

    /// <summary>
    /// Read by UnpackBundle when the bundle is still not open after Open. A downloadRequest without
    /// a loadRequest means that the store gave nothing to open; with one, the opening ended without
    /// a loaded bundle.
    /// </summary>
    protected override EBundleLoadResult OpenError => fallbackLoader?.Result
        ?? (PadErrorCode != EPadError.NoError ? EBundleLoadResult.NetworkError
            : downloadRequest != null && loadRequest == null ? EBundleLoadResult.UnpackFailed
            : EBundleLoadResult.InvalidBundle);

    public override IEnumerator Download()
    {
        downloadRequest = TryRetrieve();
        // A null request, as after an exception in TryRetrieve, skips the loop and counts as not
        // brought.
        while (downloadRequest is { Status: not EPackStatus.Done })
        {
            if (downloadRequest.Status == EPackStatus.WaitingForWifi)
            {
                // Starts as false for each question, so no answer counts as a no. Cancel does not
                // leave the loop; only the status Done does.
                var isAllowed = false;
                yield return packs.ConfirmMobileData(answer => isAllowed = answer);
                if (!isAllowed)
                    downloadRequest.Cancel();
            }
            yield return null;
        }

        // Nobody wants it any more.
        if (Failed)
            yield break;

        if (downloadRequest != null && PadErrorCode == EPadError.NoError)
        {
            SetResult(EBundleLoadResult.Downloaded);
        }
        else if (useFallback)
        {
            // Kept in the field before it runs, so that Result and progress follow it at once and
            // Abort reaches it.
            fallbackLoader = new CLoadingBundleWeb(BundleInfo, VornBundle.DownloadPath);
            yield return fallbackLoader.Download();
        }
        else
        {
            SetResult(PadErrorCode switch
            {
                EPadError.NoError => EBundleLoadResult.InvalidBundle,
                EPadError.Canceled => EBundleLoadResult.Aborted,
                _ => EBundleLoadResult.NetworkError,
            });
        }
    }

    public override void Abort()
    {
        // The result Aborted makes a Download that is still waiting for the store stop before it
        // starts a fallback.
        base.Abort();
        downloadRequest?.Cancel();
        fallbackLoader?.Abort();
    }

    protected override IEnumerator Open()
    {
        if (fallbackLoader != null)
        {
            yield return fallbackLoader.UnpackBundle();
            yield break;
        }
        if (downloadRequest == null || PadErrorCode != EPadError.NoError)
            yield break;

        loadRequest = packs.Open(VornBundle);
        if (loadRequest == null)
            CDebug.LogError($"Load request is null {PadErrorCode} {downloadRequest.Status} {downloadRequest.Status == EPackStatus.Done} {downloadRequest.Progress}");
        else
            yield return loadRequest;
    }

    private IPackRequest? TryRetrieve()
    {
        try
        {
            return packs.Retrieve(VornBundle);
        }
        catch (Exception fault)
        {
            // Whatever a store throws, the game can go on without it.
            CDebug.LogWarning(fault.ToString());
            return null;
        }
    }
}
