using System.Numerics;
using Engine;

namespace Client;

/// <summary>What depends on the direction in which a list scrolls.</summary>
public abstract class CScrollRectStrategy
{
    protected RectTransform ScrollRectContentTransform { get; private set; } = null!;

    /// <summary>The window onto the content.</summary>
    protected RectTransform ScrollRectTransform { get; private set; } = null!;

    protected float BeginMargin { get; private set; }

    /// <summary>From each entry to the next.</summary>
    public abstract Vector2 ScrollDirection { get; }

    /// <summary>0 while the beginning of the content is in view.</summary>
    public abstract float GetScrolledDistance();

    public abstract (Axis Axis, float Size) GetContentSize(int contentItemsCount, float sizeWithSpacing, float margin);

    /// <summary>The edge of the first entry.</summary>
    public abstract Vector3 GetContentStart();

    public abstract float GetViewPortSize();

    public void Init(RectTransform scrollRectContentTransform, RectTransform scrollRectTransform, float beginMargin)
    {
        ScrollRectContentTransform = scrollRectContentTransform;
        ScrollRectTransform = scrollRectTransform;
        BeginMargin = beginMargin;
    }
}
