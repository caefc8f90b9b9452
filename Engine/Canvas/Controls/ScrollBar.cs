using System.Numerics;

namespace Engine;

/// <summary>Shows which part of something long is seen, and moves it.</summary>
public sealed class ScrollBar : Selectable, IBeginDrag, IDrag
{
    private const float SmallestHandle = 0.08f;

    private float value, size = 1;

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

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        Follow(e);
    }

    public void OnBeginDrag(PointerEvent e)
    {
    }

    public void OnDrag(PointerEvent e) => Follow(e);

    protected internal override void OnCreate() => Show();

    private void Follow(PointerEvent e)
    {
        if (!IsInteractable || size >= 1)
            return;

        var rect = ((RectTransform)Transform).Rect;
        var at = Transform.InverseTransformPoint(new Vector3(e.Position, 0));
        var share = Axis == Axis.Horizontal ? (at.X - rect.X) / rect.Width : (at.Y - rect.Y) / rect.Height;
        Value = (share - size / 2) / (1 - size);
        Changed.Raise(value);
    }

    private void Show()
    {
        if (Handle == null)
            return;

        var start = value * (1 - size);
        (Handle.AnchorMin, Handle.AnchorMax) = Axis == Axis.Horizontal
            ? (Handle.AnchorMin with { X = start }, Handle.AnchorMax with { X = start + size })
            : (Handle.AnchorMin with { Y = start }, Handle.AnchorMax with { Y = start + size });
    }
}
