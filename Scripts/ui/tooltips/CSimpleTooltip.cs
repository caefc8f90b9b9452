/*
 * Shows one message at a time: SetText places it, fades it in and lets it rise, then FadeOut
 * waits, fades it and switches the canvas off. Init must run first, because each showing starts
 * from the position that it stores.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>A short message that rises and fades away by itself.</summary>
[Needs(typeof(RectTransform))]
public sealed class CSimpleTooltip : Component
{
    private const float FadeSeconds = 0.4f;
    private const float StaySeconds = 2;
    private const float Rise = 50;

    private Vector2 originalPosition;

    [Authored] private Label text = null!;
    [Authored] private Canvas canvas = null!;
    [Authored] private CanvasGroup canvasGroup = null!;

    public bool IsActive { get; private set; }

    /// <summary>Empty while nothing is shown.</summary>
    public string Content { get; private set; } = "";

    public void Init()
    {
        // Read while the tooltip is at rest; during a rise it would store a shifted position.
        originalPosition = new Vector2(Transform.LocalPosition.X, Transform.LocalPosition.Y);
        SetActive(false, "");
    }

    public void SetActive(bool state, string content)
    {
        Content = content;
        IsActive = state;
        canvas.Enabled = state;
    }

    /// <summary>Starts anew if it is shown already.</summary>
    public void SetText(string content)
    {
        SetActive(true, content);
        Transform.LocalPosition = new Vector3(originalPosition, 0);
        canvasGroup.Alpha = 0;
        // Has to precede the new tweens, or the fade of the previous message could hide this one
        // early.
        KillTweens();
        Tweens.Fade(canvasGroup, 1, FadeSeconds).Unscaled().OnComplete(FadeOut);
        // Lasts 0.4 + 2 + 0.4 = 2.8 seconds, so the text rises until it has faded out.
        Tweens.MoveLocalY(Transform, originalPosition.Y + Rise, FadeSeconds + StaySeconds + FadeSeconds).Unscaled();
        text.Text = content;
    }

    public void StopTooltip()
    {
        // Stops a pending fade before hiding, so nothing goes on changing a hidden tooltip.
        KillTweens();
        SetActive(false, "");
    }

    private void FadeOut() => Tweens.Fade(canvasGroup, 0, FadeSeconds).Delay(StaySeconds).Unscaled().OnComplete(() => SetActive(false, ""));

    private void KillTweens()
    {
        Tweens.KillAll(canvasGroup);
        Tweens.KillAll(Transform);
    }
}
