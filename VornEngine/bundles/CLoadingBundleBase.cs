using System.Collections;
using Engine;

namespace VornEngine;

/// <summary>Brings one bundle for one request: first onto this machine, then into the game.</summary>
public abstract class CLoadingBundleBase(CBundleInfo bundleInfo)
{
    public CBundleInfo BundleInfo { get; } = bundleInfo;
    public CAssetBundleBase VornBundle => BundleInfo.VornBundle;
    public virtual EBundleLoadResult Result { get; private set; } = EBundleLoadResult.Running;
    public bool Failed => Result is not (EBundleLoadResult.None or EBundleLoadResult.Running or EBundleLoadResult.Downloaded or EBundleLoadResult.Done);

    public abstract float DownloadProgress { get; }
    public abstract float LoadProgress { get; }

    /// <summary>The result for a bundle that does not open.</summary>
    protected abstract EBundleLoadResult OpenError { get; }

    /// <summary>Ends when the bundle is on this machine, or when it is not coming.</summary>
    public abstract IEnumerator Download();

    public IEnumerator UnpackBundle()
    {
        SetResult(EBundleLoadResult.Running);
        if (!BundleInfo.IsLoaded)
            yield return Open();
        SetResult(BundleInfo.IsLoaded ? EBundleLoadResult.Done : OpenError);
    }

    public virtual void Abort() => SetResult(EBundleLoadResult.Aborted);

    protected abstract IEnumerator Open();

    protected void SetResult(EBundleLoadResult pResult)
    {
        Result = pResult;
        if (Failed && pResult != EBundleLoadResult.Aborted)
            CDebug.LogWarning($"Bundle {VornBundle.Id} load ended with {pResult}");
    }
}

/// <summary>A bundle that has come with the game. A missing one is told when somebody wants to open it.</summary>
public sealed class CLoadingBundleLocal(CBundleInfo bundleInfo) : CLoadingBundleBase(bundleInfo)
{
    private BundleOpening? request;

    public override float DownloadProgress => 1;
    public override float LoadProgress => request?.Progress ?? 0;
    protected override EBundleLoadResult OpenError => EBundleLoadResult.InvalidBundle;

    public override IEnumerator Download()
    {
        SetResult(EBundleLoadResult.Downloaded);
        yield break;
    }

    protected override IEnumerator Open()
    {
        request = Bundle.OpenFile(VornBundle.StreamingAssetsPath, VornBundle.Crc);
        yield return request;
    }
}

/// <summary>A bundle from a server. Whatever has come once stays on this machine, in the version that it had.</summary>
public sealed class CLoadingBundleWeb(CBundleInfo bundleInfo, string downloadUrl) : CLoadingBundleBase(bundleInfo)
{
    private BundleRequest? webRequest;

    public override float DownloadProgress => webRequest?.Progress ?? 0;
    public override float LoadProgress => BundleInfo.IsLoaded ? 1 : 0;

    /// <summary>An invalid one was refused when it came.</summary>
    protected override EBundleLoadResult OpenError => EBundleLoadResult.UnpackFailed;

    public override IEnumerator Download()
    {
        webRequest = new BundleRequest(downloadUrl, VornBundle.Hash128, VornBundle.Crc);
        webRequest.Send();
        yield return webRequest;

        // Nobody wants it any more.
        if (Failed)
            yield break;

        var (result, fault) = webRequest.Result switch
        {
            RequestResult.Success => (EBundleLoadResult.Downloaded, null),
            RequestResult.DataError => (EBundleLoadResult.InvalidBundle, webRequest.Error),
            var other => (EBundleLoadResult.NetworkError,
                $"{other == RequestResult.ConnectionError} | {other == RequestResult.ProtocolError} | {webRequest.Error}"),
        };
        if (fault != null)
            CDebug.LogWarning($"Error when loading bundle from {downloadUrl} e:'{fault}'");
        SetResult(result);
    }

    public override void Abort()
    {
        base.Abort();
        webRequest?.Abort();
    }

    protected override IEnumerator Open()
    {
        webRequest?.Take();
        yield break;
    }
}
