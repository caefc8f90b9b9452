using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>The menu comes up from below the screen and goes back there.</summary>
public sealed class CMenuStrategySlideIn : CMenuStrategyBase
{
    private RectTransform rectTransform = null!;
    private float screenHeight;
    private float currentProgress;

    [Authored] private CAnimData openAnim = new();
    [Authored] private CAnimData closeAnim = new();
    [Authored] private bool ignoreTimescale;

    public override bool IsOpened() => currentProgress >= openAnim.duration;

    public override bool IsClosed() => currentProgress >= closeAnim.duration;

    public override string? IsValid(CMenuBase menu) => FindMissingGroup(menu);

    public override void Validate(CMenuBase menu) => menu.GetOrAddComponent<CanvasGroup>();

    public override void OnStartOpening(CMenuBase menu)
    {
        rectTransform = (RectTransform)menu.Transform;
        screenHeight = Screen.Height / menu.GetRootCanvas().ScaleFactor;
        currentProgress = 0;
    }

    public override void OnUpdateOpening(CMenuBase menu) => Show(openAnim, Advance(openAnim));

    public override void OnStartClosing(CMenuBase menu) => currentProgress = 0;

    public override void OnUpdateClosing(CMenuBase menu) => Show(closeAnim, 1 - Advance(closeAnim));

    /// <summary>The menu is hidden now. It is put back, because it may open in another way next time.</summary>
    public override void OnStopClosing(CMenuBase menu) => Show(openAnim, 1);

    private float Advance(CAnimData animation)
    {
        currentProgress += Step(ignoreTimescale);
        return CMath.Clamp01(currentProgress / animation.duration);
    }

    private void Show(CAnimData animation, float time) =>
        rectTransform.LocalPosition = new Vector3(0, -screenHeight * (1 - animation.positionYMotionCurve.Evaluate(time)), 0);

    /// <summary>The curve is 0 where the menu lies a screen's height below its place and 1 where it is at rest.</summary>
    public sealed class CAnimData
    {
        [Authored] public float duration = 0.2f;
        [Authored] public Curve positionYMotionCurve = new(new Vector2(0, 0), new Vector2(1, 1));
    }
}
