/*
 * Looks at the background download in each update and turns it into one of four states. A change
 * of state goes through SetState, which clears the old number and sets the description; after that
 * the switch brings the live value, and ShowValue writes it only if it differs. Once all is done
 * the object switches itself off.
 */
using System.Globalization;
using Engine;

namespace Client;

/// <summary>Tells that the game still fetches content, and how far it has come.</summary>
public sealed class CBundleDownloadView : Component
{
    /// <summary>From here on it is not worth a look any more.</summary>
    private const float AlmostDone = 0.99f;

    private CBundleManager bundleManager = null!;
    private CQrTranslation translation = null!;
    private EBundleState state;
    /// <summary>
    /// SetState puts it back to -1, so that the first number of a new state is written even if it
    /// equals the last one of the old state.
    /// </summary>
    private int shownValue = -1;

    [Authored] private Slider progressFill = null!;
    [Authored] private Label progressPercentText = null!;
    [Authored] private Label progressDescriptionText = null!;
    [Authored] private SceneObject viewParent = null!;

    protected override void OnUpdate()
    {
        var download = bundleManager.BackgroundDownload;
        // The order decides: done comes before all else, then not running. Only a download that
        // runs without downloading counts as waiting for another try.
        var next = download.IsDone ? EBundleState.Done
            : !download.IsRunning ? EBundleState.None
            : download.IsDownloading ? EBundleState.Downloading : EBundleState.Retrying;
        if (next != state)
            SetState(next);

        switch (state)
        {
            case EBundleState.Downloading:
                var progress = download.CurrentBackgroundLoad!.DownloadProgress;
                // Above 0.99 the panel is hidden although the state stays Downloading; at 0.99
                // itself it is still seen.
                viewParent.SetActive(progress <= AlmostDone);
                progressFill.Value = progress;
                ShowValue((int)MathF.Round(progress * 100), "{0}%", 1);
                break;
            case EBundleState.Retrying:
                // Counted in tenths of a second: 2.34 becomes 23 and is shown as 2.3, so the text
                // changes only when a tenth has passed.
                ShowValue((int)MathF.Round(download.RetrySeconds * 10), "{0:0.#}", 10);
                break;
        }
    }

    private void SetState(EBundleState next)
    {
        (state, shownValue) = (next, -1);
        progressFill.Value = 0;
        progressPercentText.Text = "";
        progressDescriptionText.Text = next switch
        {
            EBundleState.Downloading => translation.GetText("Bundles.Download"),
            EBundleState.Retrying => translation.GetText("Bundles.Retry"),
            _ => "",
        };
        viewParent.SetActive(next is EBundleState.Downloading or EBundleState.Retrying);
        if (next == EBundleState.Done)
            Object.SetActive(false);
    }

    /// <param name="parts">Of which the value counts.</param>
    private void ShowValue(int value, string format, int parts)
    {
        // Compares the rounded number, which spares building the same text in each frame.
        if (value == shownValue)
            return;

        shownValue = value;
        progressPercentText.Text = string.Format(CultureInfo.CurrentCulture, format, (float)value / parts);
    }

    private void Ctor(CBundleManager bundleManager, CQrTranslation translation) => (this.bundleManager, this.translation) = (bundleManager, translation);

    private enum EBundleState
    {
        None = 0,
        Downloading = 1,
        Retrying = 2,
        Done = 3,
    }
}
