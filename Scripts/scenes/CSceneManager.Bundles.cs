using System.Collections;
using System.Globalization;
using Engine;
using VornEngine;

namespace Client;

/// <summary>How the bundles of a scene come before it.</summary>
public partial class CSceneManager
{
    private const int BundleAttempts = 2;

    private IEnumerator LoadBundles(CSceneLoadingProgressData progress, CSceneChange wanted)
    {
        if (wanted.Primary == mainMenu)
            yield return EnsureMemory();

        for (var attempt = 0; attempt < BundleAttempts; attempt++)
        {
            var request = bundleManager.LoadBundlesRequest(wanted.Bundles!);
            if (!request.IsDone)
                yield return Bring(request, wanted.Bar);

            (progress.BundleLoadError, progress.BundlePadError) = (request.Request?.Error ?? default, request.Request?.PadError ?? default);
            if (progress.BundleLoadError == EBundleLoadResult.None)
                yield break;
        }
    }

    private IEnumerator Bring(CBundleManager.CLoadRequest request, CLoadingBar? bar)
    {
        if (request.IsDownloading)
            bar?.SetStateText(translation.GetBundlesStateText(EBundleState.Downloading));
        while (request.IsDownloading)
        {
            if (request.Request is { SizeToDownloadInMb: > 0 } coming)
                bar?.SetProgress(MegabytesOf(coming), coming.DownloadProgress);
            yield return null;
        }
        if (request.Request!.Failed)
            yield break;

        bar?.SetStateText(translation.GetBundlesStateText(EBundleState.Unpacking));
        request.Unpack();
        while (!request.IsDone)
        {
            bar?.SetProgress($"{MathF.Round(100 * request.Request.LoadProgress)}%", request.Request.LoadProgress);
            yield return null;
        }
    }

    private static string MegabytesOf(CBundleRequest request) => string.Format(
        CultureInfo.CurrentCulture, "{0:0.0}/{1:0.0}MB", request.DownloadProgress * request.SizeToDownloadInMb, request.SizeToDownloadInMb);

    /// <summary>Asks the player to make room until there is enough.</summary>
    private IEnumerator EnsureMemory()
    {
        for (bundleManager.CheckMemory(); !bundleManager.HasEnoughMemory; bundleManager.CheckMemory())
        {
            var isAnswered = false;
            var missing = (int)MathF.Ceiling(bundleManager.MemoryOverhead);
            ShowRetryDialog("Dialog.Error.Memory.Title", translation.GetText("Dialog.Error.Memory.Message", missing), () => isAnswered = true);
            yield return Wait.Until(() => isAnswered);
        }
    }

    /// <summary>There is no way on without them, so the player can only try again.</summary>
    private void TellOfMissingBundles(CSceneLoadingProgressData progress, CSceneChange wanted)
    {
        wanted.Bar?.SetStateText(translation.GetBundlesStateText(EBundleState.Error));
        ShowRetryDialog("Dialog.Error.Bundle.Title", translation.GetText(CBundleManager.GetErrorMessage(progress.BundlePadError)), () =>
        {
            sceneUnloader.PrepareUnload();
            change = Run(ChangeScene(wanted, clearsFirst: true));
        });
    }

    private void ShowRetryDialog(string titleKey, string text, Action retry) => dialogController.ShowDialog(dialog => dialog
        .InitAsOneButton(new CDialogMenu.SButtonSettings(EButtonText.Retry, Action: retry), isActiveCloseButton: false)
        .SetTitle(translation.GetText(titleKey))
        .SetText(text));
}
