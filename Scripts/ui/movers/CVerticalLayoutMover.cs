/*
 * Scrolls a vertical list just far enough to show an item. Positions fall below zero further down,
 * while the content's local Y grows as it scrolls.
 */
using Engine;

namespace Client;

/// <param name="move">The content.</param>
/// <param name="view">What can be seen of it.</param>
public sealed class CVerticalLayoutMover(RectTransform move, RectTransform view) : CBaseLayoutMover(move, view)
{
    private readonly float defaultPosY = move.AnchoredPosition.Y;

    public override void SetMoveTo(float position, float size, Action? onComplete = null)
    {
        var viewHeight = ViewRectTransform.Rect.Height;
        var scrolled = MoveRectTransform.LocalPosition.Y;
        // With a view of 300 scrolled by 100, -100 to -400 can be seen. An item at -50 moves the
        // content to 50; one at -380 with size 60 ends at -440 and moves it to 140.
        if (position > -scrolled)
            Move(-position, onComplete);
        else if (position - size >= -(scrolled + viewHeight))
            onComplete?.Invoke();
        else
            Move(-(position - size + viewHeight), onComplete);
    }

    public override void SetMoveToDefaultPosition() => MoveRectTransform.AnchoredPosition = MoveRectTransform.AnchoredPosition with { Y = defaultPosY };

    /// <summary>Always takes the same time.</summary>
    public void Move(float target, Action? onComplete = null) => Start(Tweens.MoveLocalY(MoveRectTransform, target, UsualSpeed), onComplete);
}
