using Engine;

namespace VornEngine;

/// <summary>Gives its rectangle a width that suits wide screens and fits narrow ones.</summary>
public sealed class CUiHorizontalLayoutFitter : Component
{
    [Authored] private float preferredWidth = 1700;

    public void UpdateSize()
    {
        if (Object.GetInParents<Canvas>() is not { } canvas)
            return;

        var rectangle = (RectTransform)Transform;
        var available = ((RectTransform)canvas.Root.Transform).Rect.Width;
        rectangle.SizeDelta = rectangle.SizeDelta with { X = CMath.Min(preferredWidth, available) };
    }

    protected override void OnStart() => UpdateSize();
}
