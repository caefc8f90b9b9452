using System.Numerics;

namespace Engine;

/// <summary>
/// A rectangle that hangs on its parent's rectangle. Anchors are parts of the parent's size from 0 to 1: where both are
/// the same, the rectangle has a size of its own; where they differ, it grows with the parent.
/// </summary>
public sealed class RectTransform : Transform
{
    private static readonly Vector2 Middle = new(0.5f);

    private Vector2 anchorMin = Middle, anchorMax = Middle, pivot = Middle, anchoredPosition, sizeDelta = new(100);
    private float depth;
    private Rect rect;

    public Vector2 AnchorMin
    {
        get => anchorMin;
        set => Set(ref anchorMin, value);
    }

    public Vector2 AnchorMax
    {
        get => anchorMax;
        set => Set(ref anchorMax, value);
    }

    /// <summary>The point of the rectangle that is placed, and about which it turns and grows.</summary>
    public Vector2 Pivot
    {
        get => pivot;
        set => Set(ref pivot, value);
    }

    /// <summary>From the anchors to the pivot.</summary>
    public Vector2 AnchoredPosition
    {
        get => anchoredPosition;
        set
        {
            if (anchoredPosition == value)
                return;

            anchoredPosition = value;
            MarkMoved();
        }
    }

    /// <summary>The size beyond the distance of the anchors.</summary>
    public Vector2 SizeDelta
    {
        get => sizeDelta;
        set => Set(ref sizeDelta, value);
    }

    /// <summary>From the lower left anchor to the lower left corner.</summary>
    public Vector2 OffsetMin
    {
        get => anchoredPosition - sizeDelta * pivot;
        set => SetOffsets(value, OffsetMax);
    }

    /// <summary>From the upper right anchor to the upper right corner.</summary>
    public Vector2 OffsetMax
    {
        get => anchoredPosition + sizeDelta * (Vector2.One - pivot);
        set => SetOffsets(OffsetMin, value);
    }

    /// <summary>In its own space, whose origin is the pivot.</summary>
    public Rect Rect
    {
        get
        {
            _ = LocalToWorld;
            return rect;
        }
    }

    /// <summary>From the parent's pivot to this one.</summary>
    public override Vector3 LocalPosition
    {
        get => new(AnchorPoint + anchoredPosition, depth);
        set
        {
            var position = new Vector2(value.X, value.Y) - AnchorPoint;
            if (position == anchoredPosition && value.Z == depth)
                return;

            (anchoredPosition, depth) = (position, value.Z);
            MarkMoved();
        }
    }

    /// <summary>Groups and fitters here and above must look at their content again.</summary>
    internal bool NeedsLayout { get; set; }

    private Rect ParentRect => Parent is RectTransform parent ? parent.Rect : default;

    private Vector2 AnchorPoint
    {
        get
        {
            var parent = ParentRect;
            return new Vector2(parent.X, parent.Y) + parent.Size * (anchorMin + (anchorMax - anchorMin) * pivot);
        }
    }

    public void SetSize(Axis axis, float size)
    {
        var anchored = ParentRect.Size * (anchorMax - anchorMin);
        SizeDelta = axis == Axis.Horizontal ? new Vector2(size - anchored.X, sizeDelta.Y) : new Vector2(sizeDelta.X, size - anchored.Y);
    }

    /// <summary>Lower left, upper left, upper right, lower right.</summary>
    public void GetWorldCorners(Span<Vector3> four)
    {
        var r = Rect;
        four[0] = TransformPoint(new Vector3(r.X, r.Y, 0));
        four[1] = TransformPoint(new Vector3(r.X, r.Top, 0));
        four[2] = TransformPoint(new Vector3(r.Right, r.Top, 0));
        four[3] = TransformPoint(new Vector3(r.Right, r.Y, 0));
    }

    /// <summary>Its size, or something that sizes depend on, is another one now.</summary>
    internal void MarkLayout()
    {
        for (Transform? at = this; at is RectTransform { NeedsLayout: false } rectangle; at = at.Parent)
        {
            rectangle.NeedsLayout = true;
            LayoutPass.Note(rectangle);
        }
    }

    internal override void TakePlace(Transform from)
    {
        base.TakePlace(from);
        if (from is RectTransform r)
            (anchorMin, anchorMax, pivot, anchoredPosition, sizeDelta, depth) = (r.anchorMin, r.anchorMax, r.pivot, r.anchoredPosition, r.sizeDelta, r.depth);
        else
            LocalPosition = from.LocalPosition;
    }

    /// <summary>The upright rectangle around it in the world; on the screen's canvases that is in pixels.</summary>
    public Rect WorldArea
    {
        get
        {
            Span<Vector3> corners = stackalloc Vector3[4];
            GetWorldCorners(corners);
            Vector3 low = corners[0], high = corners[0];
            foreach (var corner in corners)
                (low, high) = (Vector3.Min(low, corner), Vector3.Max(high, corner));
            return new Rect(low.X, low.Y, high.X - low.X, high.Y - low.Y);
        }
    }

    protected internal override void OnEnable() => MarkNeighbours();

    protected internal override void OnDisable() => MarkNeighbours();

    private protected override void Place()
    {
        var size = ParentRect.Size * (anchorMax - anchorMin) + sizeDelta;
        rect = new Rect(-size.X * pivot.X, -size.Y * pivot.Y, size.X, size.Y);
        base.Place();
    }

    private void Set(ref Vector2 field, Vector2 value)
    {
        if (field == value)
            return;

        field = value;
        MarkMoved();
        MarkLayout();
    }

    /// <summary>Groups place only active children.</summary>
    private void MarkNeighbours()
    {
        Canvases.MarkChanged();
        MarkLayout();
    }

    private void SetOffsets(Vector2 min, Vector2 max)
    {
        var (size, position) = (max - min, min + (max - min) * pivot);
        if ((size, position) == (sizeDelta, anchoredPosition))
            return;

        (sizeDelta, anchoredPosition) = (size, position);
        MarkMoved();
        MarkLayout();
    }
}
