using Engine;

namespace Client;

/// <summary>Scrolls a list until one of its items can be seen.</summary>
public abstract class CBaseLayoutMover(RectTransform move, RectTransform view)
{
    /// <summary>The duration of a move in seconds.</summary>
    protected const float UsualSpeed = 0.2f;

    private Tween? moveTween;

    public float MoveSpeed { get; private set; } = UsualSpeed;

    /// <summary>What can be seen.</summary>
    protected RectTransform ViewRectTransform { get; } = view;

    /// <summary>The content that moves in it.</summary>
    protected RectTransform MoveRectTransform { get; } = move;

    public void OverrideMoveSpeed(float speed) => MoveSpeed = speed;

    /// <param name="position">Of the item in the content.</param>
    /// <param name="size">Its width or height.</param>
    /// <param name="onComplete">Runs at once when the item can be seen already.</param>
    public abstract void SetMoveTo(float position, float size, Action? onComplete = null);

    public abstract void SetMoveToDefaultPosition();

    public virtual void StopMove()
    {
        moveTween?.Kill();
        moveTween = null;
    }

    private protected void Start(Tween move, Action? onComplete)
    {
        moveTween = move;
        if (onComplete != null)
            move.OnComplete(onComplete);
    }
}
