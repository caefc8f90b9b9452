using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>An entry of a long list. It shows one piece of data after another.</summary>
[Needs(typeof(RectTransform))]
public abstract class CPoolableItem<TData> : Component
{
    [Authored] private RectTransform cachedRectTransform = null!;

    /// <summary>Shows and hides the entry, whose object always stays active.</summary>
    [Authored] private CanvasGroup cachedCanvasGroup = null!;

    /// <summary>Free to show something else.</summary>
    public bool IsPooled { get; set; }

    /// <summary>The place in the data of what it shows, or showed last.</summary>
    public int ActualIndex { get; set; }

    public new RectTransform Transform => cachedRectTransform;

    /// <summary>Along the direction in which the list scrolls.</summary>
    public abstract float Size { get; }

    /// <summary>Once, after it was made.</summary>
    public virtual void Init()
    {
    }

    public abstract void SetupData(TData data);

    public void SetVisible(bool state) => cachedCanvasGroup.SetEnableCanvas(state);

    /// <param name="start">The edge of the first entry.</param>
    public void Place(int index, Vector3 start, Vector2 scrollDirection, float spacing)
    {
        var step = Size + spacing;
        var way = scrollDirection * step * (new Vector2(index) + Vector2.One - cachedRectTransform.Pivot);
        cachedRectTransform.LocalPosition = new Vector3(start.X + way.X, start.Y + way.Y, 0);
    }
}
