using System.Collections;
using System.Globalization;
using Engine;

namespace Client;

/// <summary>Gets ready what a hero needs to be shown, and tells how far that is.</summary>
public sealed class CHeroLoadingView : Component
{
    private CDialogController dialogController = null!;
    private CBundleManager bundleManager = null!;
    private CQrTranslation translation = null!;

    [Authored] private Label text = null!;

    /// <summary>To be run as a routine. It ends without the hero if the player has to be asked.</summary>
    /// <param name="show">Gives the routine that shows the hero.</param>
    public IEnumerator LoadHero(CHeroConfig config, Func<IEnumerator> show)
    {
        var load = bundleManager.LoadHero(config);
        if (!load.IsDone)
        {
            while (load.IsDownloading)
            {
                yield return null;
                text.Text = DescribeDownload(load.Request);
            }

            if (!load.Request!.Failed)
            {
                load.Unpack();
                while (!load.IsDone && !load.Request.Failed)
                {
                    text.Text = string.Create(CultureInfo.InvariantCulture, $"{load.Request.LoadProgress * 100:0.0}%");
                    yield return null;
                }
            }

            text.Text = "";
            if (load.Request.Failed)
            {
                // Without another try the place stays empty, until the player chooses another hero.
                dialogController.ShowBundleError(load.Request.PadError, () => Run(LoadHero(config, show)), isActiveCloseButton: true);
                yield break;
            }
        }
        yield return show();
    }

    private string DescribeDownload(VornEngine.CBundleRequest? request)
    {
        if (request is not { SizeToDownloadInMb: > 0 and var size })
            return "";

        return translation.GetText("Bundles.Downloading", string.Create(CultureInfo.InvariantCulture, $"{request.DownloadProgress * size:0.0}/{size:0.0}MB"));
    }

    private void Ctor(CDialogController dialogController, CBundleManager bundleManager, CQrTranslation translation) =>
        (this.dialogController, this.bundleManager, this.translation) = (dialogController, bundleManager, translation);
}
