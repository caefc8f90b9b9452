using System.Numerics;

namespace Engine;

/// <summary>
/// Shows a part of its content, which the player drags, throws or turns with the wheel. Pulled over its end it gives way
/// and springs back.
/// </summary>
[Needs(typeof(RectTransform))]
public class ScrollView : Component, IBeginDrag, IDrag, IEndDrag, IScroll
{
    /// <summary>Units for each step of the wheel.</summary>
    private const float WheelStep = 90;

    /// <summary>What is left of a throw's speed after a second.</summary>
    private const float SpeedAfterSecond = 0.1f;

    private const float SpringSpeed = 14, WheelSpeed = 16;
    private const float AtRest = 0.05f;

    private Vector2 speed, wheelWay, grabbedAt, contentAtGrab;
    private bool isDragged;

    /// <summary>The layout has not given the content its size yet, so nothing tells whether it has to spring back.</summary>
    private bool isNew;

    private (Vector2 Position, Vector2 Content, Vector2 View) shown;

    /// <summary>Raised with <see cref="NormalizedPosition"/> whenever something has moved or changed its size.</summary>
    [Authored]
    public Signal<Vector2> Changed { get; } = new();

    [Authored]
    public RectTransform Content { get; set; } = null!;

    /// <summary>The window onto the content; the object's own rectangle where none is given.</summary>
    [Authored]
    public RectTransform? Viewport { get; set; }

    [Authored]
    public bool Horizontal { get; set; } = true;

    [Authored]
    public bool Vertical { get; set; } = true;

    /// <summary>The content goes on moving when it is let go.</summary>
    [Authored]
    public bool Inertia { get; set; } = true;

    [Authored]
    public ScrollBar? HorizontalBar { get; set; }

    [Authored]
    public ScrollBar? VerticalBar { get; set; }

    /// <summary>0, 0 shows the content's lower left corner and 1, 1 its upper right one.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var (low, hidden) = Hidden;
            return new Vector2(hidden.X > 0 ? low.X / hidden.X : 0, hidden.Y > 0 ? low.Y / hidden.Y : 1);
        }
        set
        {
            var (low, hidden) = Hidden;
            speed = wheelWay = Vector2.Zero;
            Move(low - value * hidden);
        }
    }

    private RectTransform View => Viewport ?? (RectTransform)Transform;

    /// <summary>
    /// How much of the content is hidden to the left and below, and altogether. Content that does not fill the view counts
    /// as if it did, so it rests where its pivot says.
    /// </summary>
    private (Vector2 Low, Vector2 All) Hidden
    {
        get
        {
            var view = View.Rect;
            var content = Content.Rect;
            var missing = Vector2.Max(Vector2.Zero, view.Size - content.Size);
            var corner = new Vector2(Content.LocalPosition.X + content.X, Content.LocalPosition.Y + content.Y) - missing * Content.Pivot;
            return (new Vector2(view.X, view.Y) - corner, content.Size + missing - view.Size);
        }
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;

        isDragged = true;
        speed = wheelWay = Vector2.Zero;
        grabbedAt = EventSystem.PointOn(View, e.PressPosition);
        contentAtGrab = Content.AnchoredPosition;
    }

    public virtual void OnDrag(PointerEvent e)
    {
        if (!isDragged)
            return;

        Content.AnchoredPosition = contentAtGrab;
        var way = Allowed(EventSystem.PointOn(View, e.Position) - grabbedAt);
        var over = Overshoot(way);
        Move(way + over - Soften(over));
    }

    public virtual void OnEndDrag(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;

        isDragged = false;
        if (!Inertia)
            speed = Vector2.Zero;
    }

    public virtual void OnScroll(PointerEvent e)
    {
        // A list that lies flat moves by the common wheel, too.
        var steps = Horizontal && !Vertical && e.Scroll.X == 0 ? new Vector2(e.Scroll.Y, 0) : e.Scroll;
        speed = Vector2.Zero;
        wheelWay = Allowed(wheelWay + new Vector2(steps.X, -steps.Y) * WheelStep);
    }

    protected internal override void OnEnable()
    {
        HorizontalBar?.Changed.Add(FollowHorizontalBar);
        VerticalBar?.Changed.Add(FollowVerticalBar);
        isNew = true;
    }

    protected internal override void OnDisable()
    {
        HorizontalBar?.Changed.Remove(FollowHorizontalBar);
        VerticalBar?.Changed.Remove(FollowVerticalBar);
        isDragged = false;
        speed = wheelWay = Vector2.Zero;
    }

    protected internal override void OnLateUpdate()
    {
        var seconds = Time.UnscaledDelta;
        if (isDragged)
            MeasureSpeed(seconds);
        else if (seconds > 0 && !isNew)
            Glide(seconds);
        isNew = false;

        var now = (Content.AnchoredPosition, Content.Rect.Size, View.Rect.Size);
        if (shown == now)
            return;

        shown = now;
        ShowBars();
        FadeEdges();
        Changed.Raise(NormalizedPosition);
    }

    private void MeasureSpeed(float seconds)
    {
        if (seconds > 0)
            speed = Vector2.Lerp(speed, (Content.AnchoredPosition - shown.Position) / seconds, Math.Min(1, seconds * 12));
    }

    private void Glide(float seconds)
    {
        var over = Overshoot(Vector2.Zero);
        if (over != Vector2.Zero)
        {
            // Back to the edge; what is left of the throw is lost there.
            var back = over * (1 - MathF.Exp(-SpringSpeed * seconds));
            Move(Vector2.Abs(over).Length() < AtRest ? over : back);
            speed = new Vector2(over.X == 0 ? speed.X : 0, over.Y == 0 ? speed.Y : 0);
            wheelWay = Vector2.Zero;
        }
        if (speed != Vector2.Zero)
        {
            Move(Allowed(speed * seconds));
            speed *= MathF.Pow(SpeedAfterSecond, seconds);
            if (speed.Length() < 1)
                speed = Vector2.Zero;
        }
        if (wheelWay != Vector2.Zero)
        {
            var step = wheelWay.Length() < AtRest ? wheelWay : wheelWay * (1 - MathF.Exp(-WheelSpeed * seconds));
            wheelWay -= step;
            Move(step + Overshoot(step));
        }
    }

    /// <summary>Only along the axes that scroll, and only where something is hidden.</summary>
    private Vector2 Allowed(Vector2 way)
    {
        var hidden = Hidden.All;
        return new Vector2(Horizontal && hidden.X > 0 ? way.X : 0, Vertical && hidden.Y > 0 ? way.Y : 0);
    }

    /// <summary>The way back to the edge after the content has moved by this much; zero as long as it covers the view.</summary>
    private Vector2 Overshoot(Vector2 way)
    {
        var (low, all) = Hidden;
        low -= way;
        return new Vector2(Horizontal ? Back(low.X, all.X) : 0, Vertical ? Back(low.Y, all.Y) : 0);

        static float Back(float low, float all)
        {
            const float rounding = 0.001f;
            return low < -rounding ? low : low > all + rounding ? low - all : 0;
        }
    }

    /// <summary>The further it is pulled over the end, the less it gives way.</summary>
    private Vector2 Soften(Vector2 over)
    {
        var room = View.Rect.Size;
        return new Vector2(Soft(over.X, room.X), Soft(over.Y, room.Y));

        static float Soft(float over, float room) => over == 0 ? 0 : MathF.Sign(over) * room * (1 - 1 / (MathF.Abs(over) * 0.55f / room + 1));
    }

    private void Move(Vector2 way)
    {
        if (way != Vector2.Zero)
            Content.AnchoredPosition += way;
    }

    private void ShowBars()
    {
        var position = NormalizedPosition;
        if (HorizontalBar != null)
            (HorizontalBar.Size, HorizontalBar.Value) = (View.Rect.Width / Math.Max(1, Content.Rect.Width), position.X);
        if (VerticalBar != null)
            (VerticalBar.Size, VerticalBar.Value) = (View.Rect.Height / Math.Max(1, Content.Rect.Height), position.Y);
    }

    private void FadeEdges()
    {
        if (View.Object.Get<RectMask>() is not { } mask)
            return;

        var (low, all) = Hidden;
        mask.Hidden = new Vector4(low, all.X - low.X, all.Y - low.Y);
    }

    private void FollowHorizontalBar(float value) => NormalizedPosition = NormalizedPosition with { X = value };

    private void FollowVerticalBar(float value) => NormalizedPosition = NormalizedPosition with { Y = value };
}
