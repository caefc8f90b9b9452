/*
 * Gives a list its measures along Y, from the transforms and the margin that the base's Init must
 * have stored before.
 */
using System.Numerics;
using Engine;

namespace Client;

public sealed class CVerticalTopToDownScrollRectStrategy : CScrollRectStrategy
{
    /// <summary>
    /// Y grows upwards, so each further entry lies lower.
    /// </summary>
    public override Vector2 ScrollDirection => new(0, -1);

    public override float GetScrolledDistance() =>
        ScrollRectContentTransform.LocalPosition.Y
        - ScrollRectContentTransform.Rect.Height * (1 - ScrollRectContentTransform.Pivot.Y)
        - ScrollRectTransform.Rect.Height * (1 - ScrollRectTransform.Pivot.Y);

    /// <summary>
    /// Each entry counts with its spacing, the last one too: 10 entries of 110 and a margin of 20
    /// make 1120.
    /// </summary>
    public override (Axis Axis, float Size) GetContentSize(int contentItemsCount, float sizeWithSpacing, float margin) =>
        (Axis.Vertical, contentItemsCount * sizeWithSpacing + margin);

    /// <summary>A margin moves the entries up here, for a header that lies over them.</summary>
    public override Vector3 GetContentStart() => new(0, ScrollRectContentTransform.Rect.Top + BeginMargin, 0);

    public override float GetViewPortSize() => ScrollRectTransform.Rect.Height;
}
