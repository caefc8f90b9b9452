/*
 * Measures a list along X from the transforms and the margin that the base's Init stores, so Init
 * must come first.
 */
using System.Numerics;
using Engine;

namespace Client;

public sealed class CHorizontalLeftToRightScrollRectStrategy : CScrollRectStrategy
{
    public override Vector2 ScrollDirection => new(1, 0);

    /// <summary>
    /// The view's left edge minus the content's: content 1000 wide with pivot 0 at X -250, in a
    /// view 300 wide with pivot 0.5, gives 0 - 150 + 250 = 100.
    /// </summary>
    public override float GetScrolledDistance() =>
        ScrollRectContentTransform.Pivot.X * ScrollRectContentTransform.Rect.Width
        - ScrollRectTransform.Rect.Width * ScrollRectTransform.Pivot.X
        - ScrollRectContentTransform.LocalPosition.X;

    public override (Axis Axis, float Size) GetContentSize(int contentItemsCount, float sizeWithSpacing, float margin) =>
        (Axis.Horizontal, contentItemsCount * sizeWithSpacing + margin);

    public override Vector3 GetContentStart() => new(ScrollRectContentTransform.Rect.X + BeginMargin, 0, 0);

    public override float GetViewPortSize() => ScrollRectTransform.Rect.Width;
}
