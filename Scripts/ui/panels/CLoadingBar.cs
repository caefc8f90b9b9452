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
