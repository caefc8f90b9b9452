using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>The menu grows and appears by curves, and goes back along those of closing.</summary>
public sealed class CMenuStrategyScaleBlend : CMenuStrategyBase
{
    private RectTransform rectTransform = null!;
    private CanvasGroup canvasGroup = null!;
    private float currentProgress;

    [Authored] private CMenuAnim openAnim = new();
    [Authored] private CMenuAnim closeAnim = new();
    [Authored] private bool ignoreTimescale;

    public override bool IsOpened() => currentProgress >= openAnim.duration;

    public override bool IsClosed() => currentProgress >= closeAnim.duration;

    public override string? IsValid(CMenuBase menu) => FindMissingGroup(menu);

    public override void Validate(CMenuBase menu) => menu.GetOrAddComponent<CanvasGroup>();

    public override void OnStartOpening(CMenuBase menu)
    {
        canvasGroup = menu.Object.Get<CanvasGroup>()!;
        rectTransform = menu.RootTransform;
        currentProgress = 0;
    }

    public override void OnUpdateOpening(CMenuBase menu) => Show(openAnim, Advance(openAnim));

    public override void OnStartClosing(CMenuBase menu) => currentProgress = 0.01f;

    public override void OnUpdateClosing(CMenuBase menu) => Show(closeAnim, 1 - Advance(closeAnim));

    /// <summary>The menu is hidden now. It is put back, because it may open in another way next time.</summary>
    public override void OnStopClosing(CMenuBase menu) => Show(openAnim, 1);

    private float Advance(CMenuAnim animation)
    {
        currentProgress += Step(ignoreTimescale);
        return CMath.Clamp01(currentProgress / animation.duration);
    }

    private void Show(CMenuAnim animation, float time)
    {
        canvasGroup.Alpha = animation.alphaAnimCurve.Evaluate(time);
        rectTransform.LocalScale = new Vector3(animation.scaleAnimCurve.Evaluate(time));
    }

    /// <summary>Both curves run from 0 for the closed to 1 for the open menu.</summary>
    public sealed class CMenuAnim
    {
        [Authored] public Curve scaleAnimCurve = new(new Vector2(0, 0), new Vector2(1, 1));
        [Authored] public Curve alphaAnimCurve = new(new Vector2(0, 0), new Vector2(1, 1));
        [Authored] public float duration = 0.25f;
    }
}
