/*
 * Holds size wishes that Measure reads while the component is enabled; it places nothing itself.
 * Line layouts use all of them, whereas a grid has fixed cells and heeds only Ignore. A changed
 * value, or switching the component on or off, marks the layout so that the next pass reads the
 * wishes again.
 */
namespace Engine;

/// <summary>Tells layout groups what its object needs. Below zero, the object's content or its rectangle decides.</summary>
[Needs(typeof(RectTransform))]
public sealed class LayoutElement : Component
{
    /// <summary>
    /// Zero is a real preferred size, so unset has to be negative. For the minimum and the weight,
    /// Measure treats a negative value as 0. A minimum of 80 wins over a preferred 50.
    /// </summary>
    private float minWidth = -1, minHeight = -1, preferredWidth = -1, preferredHeight = -1, flexibleWidth = -1, flexibleHeight = -1;
    private bool ignore;

    [Authored]
    public float MinWidth
    {
        get => minWidth;
        set => LayoutPass.Change(this, ref minWidth, value);
    }

    [Authored]
    public float MinHeight
    {
        get => minHeight;
        set => LayoutPass.Change(this, ref minHeight, value);
    }

    [Authored]
    public float PreferredWidth
    {
        get => preferredWidth;
        set => LayoutPass.Change(this, ref preferredWidth, value);
    }

    [Authored]
    public float PreferredHeight
    {
        get => preferredHeight;
        set => LayoutPass.Change(this, ref preferredHeight, value);
    }

    /// <summary>Its weight where free room is shared out.</summary>
    [Authored]
    public float FlexibleWidth
    {
        get => flexibleWidth;
        set => LayoutPass.Change(this, ref flexibleWidth, value);
    }

    [Authored]
    public float FlexibleHeight
    {
        get => flexibleHeight;
        set => LayoutPass.Change(this, ref flexibleHeight, value);
    }

    /// <summary>Groups leave it where it is.</summary>
    [Authored]
    public bool Ignore
    {
        get => ignore;
        set => LayoutPass.Change(this, ref ignore, value);
    }

    internal float Min(Axis axis) => axis == Axis.Horizontal ? minWidth : minHeight;

    internal float Preferred(Axis axis) => axis == Axis.Horizontal ? preferredWidth : preferredHeight;

    internal float Flexible(Axis axis) => axis == Axis.Horizontal ? flexibleWidth : flexibleHeight;

    /// <summary>
    /// Marking is enough here: the element is no arranger, so it has no entry in LayoutPass to add
    /// or remove.
    /// </summary>
    protected internal override void OnEnable() => LayoutPass.MarkChanged(this);

    protected internal override void OnDisable() => LayoutPass.MarkChanged(this);
}
