/*
 * Fetches and unpacks the bundles of the next scene as the middle stretch of the loading
 * coroutine. LoadBundles repeats a round of Download and Unpack until a request comes through both
 * without failure. After a failed round AskToTryAgain holds the loop until the player answers, and
 * the next round starts with a fresh request. The request under way stays in currentRequest, where
 * OnDestroy can abort it, and is cleared at the end.
 */
using System.Collections;
using Engine;
using VornEngine;
using static Client.CAnalytics;

namespace Client;

/// <summary>Brings what the next scene needs. A player without it can only try again.</summary>
public sealed partial class CGameLoader
{
    private IEnumerator LoadBundles(bool isNewPlayer)
    {
        SetLoadingText(translation.GetBundlesStateText(EBundleState.Loading));
        if (!isNewPlayer)
            yield return bundleManager.WaitForAllBundles(loadingBar.ShowBuilding);

        while (true)
        {
            currentRequest = isNewPlayer ? bundleManager.LoadTutorialBundles(language) : bundleManager.LoadMainMenuBundles(language);
            SetLoadingText(translation.GetBundlesStateText(EBundleState.Downloading));
            yield return Download(currentRequest);
            if (!currentRequest.Failed)
            {
                analytics.FirstTechnicalFlow(isNewPlayer ? EFirstTechnicalFlow.TutorialBundlesLoaded : EFirstTechnicalFlow.MainMenuBundlesLoaded);
                yield return Unpack(currentRequest);
            }
            // Asked a second time because unpacking can fail too. A failed download skips Unpack
            // and arrives here still failed; a failed unpacking shows only now.
            if (!currentRequest.Failed)
                break;

            yield return AskToTryAgain(currentRequest, isNewPlayer);
        }

        analytics.FirstTechnicalFlow(isNewPlayer ? EFirstTechnicalFlow.TutorialBundlesUnpacked : EFirstTechnicalFlow.MainMenuBundlesUnpacked);
        currentRequest = null;
        loadingBar.SetProgress("100%", 1);
        yield return null;
    }

    private IEnumerator Download(CBundleRequest request)
    {
        var hasCome = false;
        while (request.IsProcessing)
        {
            loadingBar.ShowDownload(request, "mb");
            // The progress can be full while the request is still processing. The text then
            // changes once, and hasCome keeps later frames from setting it again.
            if (!hasCome && request.DownloadProgress >= 1)
            {
                hasCome = true;
                SetLoadingText(translation.GetBundlesStateText(EBundleState.Loading));
            }
            yield return null;
        }
    }

    private IEnumerator Unpack(CBundleRequest request)
    {
        SetLoadingText(translation.GetBundlesStateText(EBundleState.Unpacking));
        loadingBar.SetProgress("0%", 0);
        request.UnpackBundlesNonBlocking();
        while (request.IsProcessing)
        {
            loadingBar.ShowUnpacking(request);
            yield return null;
        }
        if (!request.Failed)
            yield break;

        SetLoadingText(translation.GetBundlesStateText(EBundleState.Error));
        CDebug.LogFatal("Tutorial bundle load error!", ELogCategory.Ventry);
    }

    private IEnumerator AskToTryAgain(CBundleRequest request, bool isNewPlayer)
    {
        analytics.BundleDownloadFailed(request.Error, request.PadError, isNewPlayer);
        var isAnswered = false;
        dialogController.ShowBundleError(request.PadError, () => isAnswered = true);
        // Only the dialog's callback sets the captured variable, so the loading rests here for as
        // long as the player takes.
        yield return Wait.Until(() => isAnswered);
    }
}
