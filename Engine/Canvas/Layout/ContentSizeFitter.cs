using System.Numerics;

namespace Engine;

public enum Fit
{
    /// <summary>The rectangle keeps its size.</summary>
    None,
    /// <summary>As large as the content needs.</summary>
    Preferred,
}

/// <summary>Gives its object the size of its text, its sprite or the children in its layout group.</summary>
[Needs(typeof(RectTransform))]
public sealed class ContentSizeFitter : Component, IArranger
{
    private Fit horizontal, vertical;
    private Vector2 contentSize = new(-1);

    [Authored]
    public Fit Horizontal
    {
        get => horizontal;
        set => LayoutPass.Change(this, ref horizontal, value);
    }

    [Authored]
    public Fit Vertical
    {
        get => vertical;
        set => LayoutPass.Change(this, ref vertical, value);
    }

    internal Fit FitOf(Axis axis) => axis == Axis.Horizontal ? horizontal : vertical;

    void IArranger.Arrange(Axis axis)
    {
        if (FitOf(axis) == Fit.None)
            return;

        var rect = (RectTransform)Transform;
        var wanted = Measure.Preferred(rect, axis);
        var hasChanged = wanted != Measure.Along(contentSize, axis);
        contentSize = axis == Axis.Horizontal ? contentSize with { X = wanted } : contentSize with { Y = wanted };
        // A group asks for the same size and may give more. That stays when the group is switched off, until the content changes.
        if (Measure.IsArranged(Transform) && Transform.Parent?.Object.Get<LayoutGroup>() is { } group && (group.Enabled || !hasChanged))
            return;

        rect.SetSize(axis, wanted);
    }

    protected internal override void OnEnable() => LayoutPass.Add(this);

    protected internal override void OnDisable() => LayoutPass.Remove(this);
}
