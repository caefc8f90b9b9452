/*
 * Sets the opacity of a canvas group and skips values that hardly differ from the last one, which
 * Init has to read from the group first.
 */
using Engine;

namespace VornEngine;

public sealed class CUiCanvasGroup : CUiGraphicBase
{
    private const float SmallestAlpha = 0.00005f;

    [Authored] private CanvasGroup group = null!;

    public float Alpha { get; private set; }

    public void Init()
    {
        BaseInit(group);
        Alpha = group.Alpha;
    }

    public void SetAlpha(float alpha)
    {
        if (alpha <= SmallestAlpha)
            alpha = 0;
        if (IsFloatEqual(alpha, Alpha))
            return;

        Alpha = alpha;
        group.Alpha = alpha;
    }
}
