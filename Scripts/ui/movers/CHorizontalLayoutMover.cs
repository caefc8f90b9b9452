/*
 * Scrolls a horizontal list just far enough to show an item, or centres it. Positions grow to the
 * right, while the content's local X falls as it scrolls.
 */
using Engine;
using VornEngine;

namespace Client;

/// <param name="move">The content.</param>
/// <param name="view">What can be seen of it.</param>
/// <param name="moveToCenter">Brings the item to the middle and not only into view.</param>
public sealed class CHorizontalLayoutMover(RectTransform move, RectTransform view, bool moveToCenter) : CBaseLayoutMover(move, view)
{
    private readonly float defaultPosX = move.AnchoredPosition.X;

    public override void SetMoveTo(float position, float size, Action? onComplete = null)
    {
        var viewWidth = ViewRectTransform.Rect.Width;
        var scrolled = -MoveRectTransform.LocalPosition.X;
        // Treats position as the item's middle and asks for a whole view around it: 500 in a view
        // of 400 becomes 300 to 700.
        if (moveToCenter)
            (position, size) = (position - viewWidth / 2, viewWidth);

        // The last case stops at the content's end: view 400, content 1000 and item 900 to 1100
        // give -700, held to -600.
        if (position < scrolled)
            Move(-CMath.Max(position, 0), onComplete);
        else if (position + size <= viewWidth + scrolled)
            onComplete?.Invoke();
        else
            Move(CMath.Max(viewWidth - (position + size), CMath.Min(viewWidth - MoveRectTransform.Rect.Width, 0)), onComplete);
    }

    public override void SetMoveToDefaultPosition() => MoveRectTransform.AnchoredPosition = MoveRectTransform.AnchoredPosition with { X = defaultPosX };

    public void Move(float target, Action? onComplete = null) => Start(Tweens.MoveLocalX(MoveRectTransform, target, MoveSpeed), onComplete);
}
