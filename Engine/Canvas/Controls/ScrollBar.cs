using System.Numerics;

namespace Engine;

/// <summary>Shows which part of something long is seen, and moves it.</summary>
public sealed class ScrollBar : Selectable, IBeginDrag, IDrag
{
    private const float SmallestHandle = 0.08f;

    private float value, size = 1;

    /// <summary>The part of the whole length from the handle's start to the pointer that holds it.</summary>
    private float grabbed;

    /// <summary>Raised when the player moves it.</summary>
    [Authored]
    public Signal<float> Changed { get; } = new();

    [Authored]
    public Axis Axis { get; set; } = Axis.Vertical;

    [Authored]
    public RectTransform? Handle { get; set; }

    /// <summary>From 0 at the left or lower end to 1.</summary>
    [Authored]
    public float Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, 1);
            Show();
        }
    }

    /// <summary>The share that is seen, from 0 to 1.</summary>
    [Authored]
    public float Size
    {
        get => size;
        set
        {
            size = Math.Clamp(value, SmallestHandle, 1);
            Show();
        }
    }

    /// <summary>Where the handle begins.</summary>
    private float Start => value * (1 - size);

    /// <summary>The handle follows from where it was grabbed; a press beside it brings its middle there.</summary>
    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        grabbed = ShareAt(e) - Start;
        if (grabbed < 0 || grabbed > size)
            grabbed = size / 2;
        Follow(e);
    }

    public void OnBeginDrag(PointerEvent e)
    {
    }

    public void OnDrag(PointerEvent e) => Follow(e);

    protected internal override void OnCreate() => Show();

    private void Follow(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !IsInteractable || size >= 1)
            return;

        Value = (ShareAt(e) - grabbed) / (1 - size);
        Changed.Raise(value);
    }

    /// <summary>How far along the bar the pointer is.</summary>
    private float ShareAt(PointerEvent e)
    {
        var rect = ((RectTransform)Transform).Rect;
        var way = EventSystem.PointOn((RectTransform)Transform, e.Position) - new Vector2(rect.X, rect.Y);
        return Measure.Along(way, Axis) / Math.Max(1, Measure.Along(rect.Size, Axis));
    }

    private void Show()
    {
        if (Handle == null)
            return;

        // A bar that is all handle looks as if there were more to see.
        Handle.Object.SetActive(size < 1);
        (Handle.AnchorMin, Handle.AnchorMax) = Axis == Axis.Horizontal
            ? (Handle.AnchorMin with { X = Start }, Handle.AnchorMax with { X = Start + size })
            : (Handle.AnchorMin with { Y = Start }, Handle.AnchorMax with { Y = Start + size });
    }
}
