/*
 * Derives a rectangle's size from a proportion, in the width pass and again in the height pass.
 * While enabled it is registered with LayoutPass, which arranges outer objects before inner ones,
 * so the parent has had its turn. Setters go through LayoutPass.Change, which marks the layout
 * only when the value differs.
 */
using System.Numerics;

namespace Engine;

public enum AspectMode
{
    None,
    WidthFromHeight,
    HeightFromWidth,
    /// <summary>As large as the parent allows.</summary>
    Inside,
    /// <summary>Just large enough to cover the parent.</summary>
    Cover,
}

/// <summary>Keeps the proportions of its object.</summary>
[Needs(typeof(RectTransform))]
public sealed class AspectFitter : Component, IArranger
{
    private AspectMode mode;
    private float ratio;

    [Authored]
    public AspectMode Mode
    {
        get => mode;
        set => LayoutPass.Change(this, ref mode, value);
    }

    /// <summary>Width by height; 0 takes over that of the image's sprite.</summary>
    [Authored]
    public float Ratio
    {
        get => ratio;
        set => LayoutPass.Change(this, ref ratio, value);
    }

    void IArranger.Arrange(Axis axis)
    {
        var wanted = ratio > 0 ? ratio : Object.Get<Image>()?.Sprite is { } sprite ? sprite.Size.X / sprite.Size.Y : 1;
        var rect = (RectTransform)Transform;
        var size = rect.Rect.Size;
        if (mode is AspectMode.Inside or AspectMode.Cover && rect.Parent is RectTransform { Rect.Size: var parent })
        {
            Center(rect);
            // For a parent of 200 by 100 and a ratio of 1, Inside takes the height and gives 100
            // by 100, Cover takes the width and gives 200 by 200.
            var isWide = parent.X / parent.Y > wanted;
            size = isWide == (mode == AspectMode.Cover) ? new Vector2(parent.X, parent.X / wanted) : new Vector2(parent.Y * wanted, parent.Y);
            rect.SetSize(axis, Measure.Along(size, axis));
        }
        else if (mode == AspectMode.WidthFromHeight)
        {
            // The width pass still sees the earlier height, so the height pass sets the width
            // again. If the height went from 50 to 80 at ratio 2, the width goes from 100 to 160,
            // and the groups around need another run.
            rect.SetSize(Axis.Horizontal, size.Y * wanted);
            if (axis == Axis.Vertical && rect.Rect.Width != size.X)
                LayoutPass.RunAgain();
        }
        else if (mode == AspectMode.HeightFromWidth)
        {
            rect.SetSize(Axis.Vertical, size.X / wanted);
        }
    }

    protected internal override void OnEnable() => LayoutPass.Add(this);

    protected internal override void OnDisable() => LayoutPass.Remove(this);

    private static void Center(RectTransform rect) =>
        (rect.AnchorMin, rect.AnchorMax, rect.Pivot, rect.AnchoredPosition) = (new Vector2(0.5f), new Vector2(0.5f), new Vector2(0.5f), Vector2.Zero);
}
