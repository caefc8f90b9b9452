using Engine;

namespace VornEngine;

/// <summary>Fades the menu. A fade that is turned round goes on from where it was.</summary>
public sealed class CMenuStrategyBlend : CMenuStrategyBase
{
    private CanvasGroup canvasGroup = null!;
    private float alpha;
    private float currentDelay;

    /// <summary>Full fades in a second.</summary>
    [Authored] private float speed = 1;

    /// <summary>Seconds before it begins to appear.</summary>
    [Authored] private float delay;

    [Authored] private bool ignoreTimescale;

    public override bool IsOpened() => alpha >= 1;

    public override bool IsClosed() => alpha <= 0;

    public override string? IsValid(CMenuBase menu) => FindMissingGroup(menu);

    public override void Validate(CMenuBase menu) => menu.GetOrAddComponent<CanvasGroup>();

    public override void OnStartOpening(CMenuBase menu)
    {
        canvasGroup = menu.Object.Get<CanvasGroup>()!;
        // Before its first fade the group is still opaque and would be seen during the delay.
        canvasGroup.Alpha = alpha;
        currentDelay = 0;
    }

    public override void OnUpdateOpening(CMenuBase menu)
    {
        if (currentDelay < delay)
            currentDelay += Step(ignoreTimescale);
        else
            SetAlpha(alpha + Step(ignoreTimescale) * speed);
    }

    public override void OnUpdateClosing(CMenuBase menu) => SetAlpha(alpha - Step(ignoreTimescale) * speed);

    /// <summary>The menu is hidden now. It is put back, because it may open in another way next time.</summary>
    public override void OnStopClosing(CMenuBase menu) => canvasGroup.Alpha = 1;

    private void SetAlpha(float value)
    {
        alpha = CMath.Clamp01(value);
        canvasGroup.Alpha = alpha;
    }
}
