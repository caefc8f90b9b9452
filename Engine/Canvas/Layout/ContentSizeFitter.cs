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

    [Authored]
    public Fit Horizontal
    {
        get => horizontal;
        set
        {
            horizontal = value;
            LayoutPass.MarkChanged();
        }
    }

    [Authored]
    public Fit Vertical
    {
        get => vertical;
        set
        {
            vertical = value;
            LayoutPass.MarkChanged();
        }
    }

    internal Fit FitOf(Axis axis) => axis == Axis.Horizontal ? horizontal : vertical;

    void IArranger.Arrange(Axis axis)
    {
        // A group around it asks for the same size and may give more.
        if (FitOf(axis) == Fit.None || Transform.Parent?.Object.Get<LayoutGroup>() is { Enabled: true })
            return;

        var rect = (RectTransform)Transform;
        rect.SetSize(axis, Measure.Preferred(rect, axis, axis == Axis.Vertical ? rect.Rect.Width : float.PositiveInfinity));
    }

    protected internal override void OnEnable() => LayoutPass.Add(this);

    protected internal override void OnDisable() => LayoutPass.Remove(this);
}
