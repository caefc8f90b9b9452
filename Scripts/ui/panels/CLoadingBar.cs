using System.Globalization;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Shows how far something has come, with a word about what is happening.</summary>
public sealed class CLoadingBar : Component
{
    private float fillMinSize;
    private float fillMaxSize;

    [Authored] private Label statusText = null!;
    [Authored] private Label progressText = null!;
    [Authored] private RectTransform fillImageTransform = null!;
    [Authored] private Image fillImage = null!;

    /// <summary>Shows only while something is in the way.</summary>
    [Authored] private SceneObject? hindrance;

    [Authored] private Label? hindranceText;

    /// <summary>The filling never gets narrower than its two ends.</summary>
    [Authored] private bool autoMinFillSize = true;

    public void Init()
    {
        var border = fillImage.Sprite?.Border ?? default;
        fillMinSize = autoMinFillSize ? border.X + border.Z : 0;
        fillMaxSize = fillImageTransform.Rect.Width;
        Reset();
    }

    public void SetStateText(string text) => statusText.Text = text;

    public void SetProgress(string text, float fraction)
    {
        progressText.Text = text;
        fillImageTransform.SetSize(Axis.Horizontal, CMath.Lerp(fillMinSize, fillMaxSize, fraction));
    }

    /// <summary>How far the bundles are built, and what is in the way.</summary>
    public void ShowBuilding()
    {
        if (BundleProgress.ReadPercent(Folders.Bundles) is { } percent)
            SetProgress($"{percent}%", percent / 100f);
        hindrance?.SetActive(BundleProgress.Hindrance != null);
        if (hindranceText != null)
            hindranceText.Text = BundleProgress.Hindrance ?? "";
    }

    /// <summary>Nothing when all lies on this machine.</summary>
    public void ShowDownload(CBundleRequest request, string unit)
    {
        if (request.SizeToDownloadInMb is > 0 and var size)
            SetProgress(string.Format(CultureInfo.CurrentCulture, "{0:0.0}/{1:0.0}{2}", request.DownloadProgress * size, size, unit), request.DownloadProgress);
    }

    public void ShowUnpacking(CBundleRequest request) => SetProgress($"{MathF.Round(100 * request.LoadProgress)}%", request.LoadProgress);

    public void Reset()
    {
        SetStateText("");
        SetProgress("", 0);
    }

    public void Enable(bool state)
    {
        Object.SetActive(state);
        statusText.Enabled = progressText.Enabled = state;
    }
}
