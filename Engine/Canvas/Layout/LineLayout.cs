/*
 * Lines children up along the axis given to the constructor and aligns or stretches them on the
 * other one. PreferredSize reports the sum of the children along the line and the largest across
 * it. Arrange then hands each axis to ArrangeAlong, which shares out spare or missing room, or to
 * ArrangeAcross, which treats each child by itself. Both take the children's wishes from Measure
 * and pass the result to Place.
 */
namespace Engine;

/// <summary>Children one after the other.</summary>
public abstract class LineLayout(Axis line) : LayoutGroup
{
    private float spacing;
    private bool stretchWidth, stretchHeight, reverse;

    [Authored]
    public float Spacing
    {
        get => spacing;
        set => LayoutPass.Change(this, ref spacing, value);
    }

    /// <summary>The children share the whole width, or have all of it when they stand one below the other.</summary>
    [Authored]
    public bool StretchWidth
    {
        get => stretchWidth;
        set => LayoutPass.Change(this, ref stretchWidth, value);
    }

    [Authored]
    public bool StretchHeight
    {
        get => stretchHeight;
        set => LayoutPass.Change(this, ref stretchHeight, value);
    }

    /// <summary>The last child comes first.</summary>
    [Authored]
    public bool Reverse
    {
        get => reverse;
        set => LayoutPass.Change(this, ref reverse, value);
    }

    protected override float PreferredSize(Axis axis)
    {
        float sum = 0, most = 0;
        var count = 0;
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            if (!Measure.IsArranged(Transform.Child(i)))
                continue;

            var size = Measure.Preferred((RectTransform)Transform.Child(i), axis);
            sum += size;
            most = Math.Max(most, size);
            count++;
        }
        // Children of 50 and 30 with spacing 10 need 90 along the line and 50 across it if those
        // are their sizes there. Without children only the padding counts.
        return Measure.Along(Padding, axis) + (axis == line ? sum + spacing * Math.Max(0, count - 1) : most);
    }

    protected override void Arrange(Axis axis)
    {
        var children = Children;
        var room = Measure.Along(Rectangle.Rect.Size, axis) - Measure.Along(Padding, axis);
        if (axis == line)
            ArrangeAlong(children, room);
        else
            ArrangeAcross(children, axis, room);
    }

    private void ArrangeAlong(List<RectTransform> children, float room)
    {
        var stretches = Stretches(line);
        // Free room is negative when the children ask for more than there is.
        float free = room - spacing * Math.Max(0, children.Count - 1), flexible = 0, yielding = 0;
        foreach (var child in children)
        {
            free -= Measure.Preferred(child, line);
            flexible += Weight(child);
            yielding += Yield(child);
        }

        // Flexible children use up the free room themselves, so alignment shifts the row only when
        // there are none.
        var at = Before(line) + (flexible > 0 ? 0 : free * ShareBefore(line));
        for (var i = 0; i < children.Count; i++)
        {
            var child = children[reverse ? children.Count - 1 - i : i];
            var size = Measure.Preferred(child, line);
            // Free room of 60 with weights 1 and 2 adds 20 and 40. If 15 is missing and the
            // children can yield 20 and 10, they lose 10 and 5. The loss is capped at what they
            // can yield together, and beyond that the row overflows.
            if (free > 0 && flexible > 0)
                size += free * Weight(child) / flexible;
            else if (free < 0 && yielding > 0)
                size += Math.Max(free, -yielding) * Yield(child) / yielding;
            Place(child, line, at, size);
            at += size + spacing;
        }

        // Stretching gives each child a weight of at least 1, so a weight of 0.5 counts as 1 but 3
        // stays 3.
        float Weight(RectTransform child) => stretches ? Math.Max(1, Measure.Flexible(child, line)) : Measure.Flexible(child, line);

        // What grows with the room also gives way, down to its least size.
        float Yield(RectTransform child) => Weight(child) > 0 ? Measure.Preferred(child, line) - Measure.Min(child, line) : 0;
    }

    private void ArrangeAcross(List<RectTransform> children, Axis axis, float room)
    {
        foreach (var child in children)
        {
            // A child that does not stretch keeps its preferred size even when that exceeds the
            // room, and then sticks out according to the alignment.
            var size = Stretches(axis) || Measure.Flexible(child, axis) > 0 ? room : Measure.Preferred(child, axis);
            Place(child, axis, Before(axis) + (room - size) * ShareBefore(axis), size);
        }
    }

    private bool Stretches(Axis axis) => axis == Axis.Horizontal ? stretchWidth : stretchHeight;

    private float Before(Axis axis) => axis == Axis.Horizontal ? Padding.Left : Padding.Top;

    /// <summary>
    /// Share counts vertical room from below, but Place measures from the upper edge, so the height
    /// takes the remainder: 0 for the top, 1 for the bottom.
    /// </summary>
    private float ShareBefore(Axis axis) => axis == Axis.Horizontal ? Align.Share().X : 1 - Align.Share().Y;
}

/// <summary>Children side by side.</summary>
public sealed class HorizontalLayout() : LineLayout(Axis.Horizontal);

/// <summary>Children one below the other.</summary>
public sealed class VerticalLayout() : LineLayout(Axis.Vertical);
