/*
 * Slides a panel between two heights while its canvas group fades. Init puts it at the start
 * height and switches the group off; Show and Hide then both go through Move, which runs slide and
 * fade side by side.
 */
using Engine;
using VornEngine;

namespace Client;

/// <summary>Lets the panel of a popup glide into its place while it appears.</summary>
public sealed class CVerticalMenuTableMover : Component
{
    [Authored] private RectTransform tableTransform = null!;
    [Authored] private CanvasGroup canvasGroup = null!;

    /// <summary>How the panel appears.</summary>
    [Authored] private Ease animationType = Ease.OutQuad;

    /// <summary>The height of its place while it is hidden.</summary>
    [Authored] private float startPosition;

    [Authored] private float endPosition;
    [Authored] private float moveTimeDuration = 0.2f;
    [Authored] private float fadeTimeDuration = 0.2f;

    public void Init()
    {
        SetStartPosition();
        canvasGroup.SetEnableCanvas(false);
    }

    public void SetStartPosition() => tableTransform.AnchoredPosition = tableTransform.AnchoredPosition with { Y = startPosition };

    public void Show(Action? onComplete = null) => Move(endPosition, true, animationType, onComplete);

    public void Hide(Action? onComplete = null) => Move(startPosition, false, Ease.InOutSine, onComplete);

    private void Move(float position, bool isShown, Ease fadeEase, Action? onComplete)
    {
        // The easing below belongs to the fade alone, and so does the completion. With a
        // moveTimeDuration longer than fadeTimeDuration, onComplete runs while the panel still
        // slides.
        Tweens.MoveAnchoredY(tableTransform, position, moveTimeDuration);
        Tweens.Fade(canvasGroup, isShown ? 1 : 0, fadeTimeDuration).Ease(fadeEase).OnComplete(() =>
        {
            // The callback comes first, so it still finds the canvas group as it was before this
            // switch.
            onComplete?.Invoke();
            canvasGroup.SetEnableCanvas(isShown);
        });
    }
}
