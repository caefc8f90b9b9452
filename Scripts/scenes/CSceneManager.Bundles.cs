using System.Collections;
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
        {
            yield return bundleManager.WaitForAllBundles(() => wanted.Bar?.ShowBuilding());
            yield return EnsureMemory();
        }

        for (var attempt = 0; attempt < BundleAttempts; attempt++)
        {
            var request = bundleManager.LoadBundlesRequest(wanted.Bundles!);
            if (!request.IsDone)
                yield return Bring(request, wanted.Bar);

            (progress.BundleLoadError, progress.BundlePadError) = (request.Request?.Error ?? default, request.Request?.PadError ?? default);
            // Who has refused a download is not asked again at once.
            if (progress.BundleLoadError is EBundleLoadResult.None or EBundleLoadResult.Aborted)
                yield break;
        }
    }

    private IEnumerator Bring(CBundleManager.CLoadRequest request, CLoadingBar? bar)
    {
        if (request.IsDownloading)
            bar?.SetStateText(translation.GetBundlesStateText(EBundleState.Downloading));
        while (request.IsDownloading)
        {
            if (request.Request is { } coming)
                bar?.ShowDownload(coming, "MB");
            yield return null;
        }
        if (request.Request!.Failed)
            yield break;

        bar?.SetStateText(translation.GetBundlesStateText(EBundleState.Unpacking));
        request.Unpack();
        while (!request.IsDone)
        {
            bar?.ShowUnpacking(request.Request);
            yield return null;
        }
    }

    /// <summary>Asks the player to make room until there is enough.</summary>
    private IEnumerator EnsureMemory()
    {
        for (bundleManager.CheckMemory(); !bundleManager.HasEnoughMemory; bundleManager.CheckMemory())
        {
            var isAnswered = false;
            var missing = (int)MathF.Ceiling(bundleManager.MemoryOverhead);
            dialogController.ShowRetryDialog(translation.GetText("Dialog.Error.Memory.Title"), translation.GetText("Dialog.Error.Memory.Message", missing), () => isAnswered = true);
            yield return Wait.Until(() => isAnswered);
        }
    }

    /// <summary>There is no way on without them, so the player can only try again.</summary>
    private void TellOfMissingBundles(CSceneLoadingProgressData progress, CSceneChange wanted)
    {
        wanted.Bar?.SetStateText(translation.GetBundlesStateText(EBundleState.Error));
        dialogController.ShowBundleError(progress.BundlePadError, () =>
        {
            // Developers may have built them anew while they play.
            bundleManager.ReadAgain();
            sceneUnloader.PrepareUnload();
            change = Run(ChangeScene(wanted, clearsFirst: true));
        });
    }

    /// <summary>Stores ask this before packs come over a connection that costs by the megabyte.</summary>
    private void AskForMobileData(Action<bool> answer) => dialogController.ShowDialog(dialog => dialog
        .InitAsTwoButton(
            new CDialogMenu.SButtonSettings(EButtonText.Cancel, EButtonSprite.Blue, () => answer(false)),
            new CDialogMenu.SButtonSettings(EButtonText.Ok, EButtonSprite.Green, () => answer(true)))
        .SetOnClose(() => answer(false))
        .SetTitle(translation.GetText("Dialog.MobileData.Title"))
        .SetText(translation.GetText("Dialog.MobileData.Message")));
}
