/*
 * Folds a rectangle to zero width or height and restores the size that Init read from it, so Init
 * has to come before the other calls. An optional child is scaled along with it.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>A rectangle that is folded away and comes back in its first size.</summary>
public sealed class CUiScaleObject
{
    private const float Tolerance = 0.01f;

    private Vector2 defaultSize, currentSize;

    [Authored] private RectTransform targetObject = null!;
    [Authored] private RectTransform? optionalChildWrapperToScale;

    public void Init() => defaultSize = currentSize = targetObject.SizeDelta;

    public void SetSize(Vector2 size) => SetSize(size, new Vector3(size, 0));

    public void SetHorizontalSizeZero() => SetSize(defaultSize with { X = 0 });

    public void SetVerticalSizeZero() => SetSize(defaultSize with { Y = 0 });

    public void Reset() => SetSize(defaultSize, Vector3.One);

    private void SetSize(Vector2 size, Vector3 childScale)
    {
        // Compared with the size last applied, and both axes must match. Folding 300 x 40 to 0 x
        // 40 a second time writes nothing, neither size nor child scale.
        if (CMath.Abs(size.X - currentSize.X) < Tolerance && CMath.Abs(size.Y - currentSize.Y) < Tolerance)
            return;

        currentSize = size;
        targetObject.SizeDelta = size;
        if (optionalChildWrapperToScale != null)
            optionalChildWrapperToScale.LocalScale = childScale;
    }
}
