namespace Engine;

/// <summary>
/// Places the active children of its object while it is enabled. When it is switched off, the places stay. A child that
/// somebody moves stays where it was put until its place in the group changes.
/// </summary>
[Needs(typeof(RectTransform))]
public abstract class LayoutGroup : Component, IMeasured, IArranger
{
    private readonly List<RectTransform> children = [];
    private readonly List<(RectTransform Child, float Start, float Size)>[] placed = [[], []];
    private Padding padding;
    private Align align = Align.TopLeft;
    private int nextPlaced;

    /// <summary>Room that stays free along the edges.</summary>
    [Authored]
    public Padding Padding
    {
        get => padding;
        set => LayoutPass.Change(this, ref padding, value);
    }

    /// <summary>Where the children gather when there is room left.</summary>
    [Authored]
    public Align Align
    {
        get => align;
        set => LayoutPass.Change(this, ref align, value);
    }

    protected RectTransform Rectangle => (RectTransform)Transform;

    /// <summary>The children that take part, in their order.</summary>
    internal List<RectTransform> Children
    {
        get
        {
            children.Clear();
            for (var i = 0; i < Transform.ChildCount; i++)
                if (Measure.IsArranged(Transform.Child(i)))
                    children.Add((RectTransform)Transform.Child(i));
            return children;
        }
    }

    float IMeasured.Preferred(Axis axis) => PreferredSize(axis);

    void IArranger.Arrange(Axis axis)
    {
        nextPlaced = 0;
        Arrange(axis);
        var known = placed[(int)axis];
        known.RemoveRange(nextPlaced, known.Count - nextPlaced);
    }

    protected abstract float PreferredSize(Axis axis);

    protected abstract void Arrange(Axis axis);

    protected internal override void OnEnable()
    {
        foreach (var known in placed)
            known.Clear();
        LayoutPass.Add(this);
    }

    protected internal override void OnDisable() => LayoutPass.Remove(this);

    /// <param name="start">Distance from the left or the upper edge of the group.</param>
    protected void Place(RectTransform child, Axis axis, float start, float size)
    {
        var known = placed[(int)axis];
        var place = (child, start, size);
        if (nextPlaced == known.Count)
            known.Add(default);
        if (known[nextPlaced] != place)
            Measure.Place(child, axis, start, size);
        known[nextPlaced++] = place;
    }
}
