namespace Engine;

/// <summary>A value on a line, set by dragging or by code. It shows its value also while it is disabled, so it serves as a progress bar.</summary>
public class Slider : Selectable, IBeginDrag, IDrag
{
    private float value, min, max = 1;
    private bool isWhole;

    [Authored]
    public Signal<float> Changed { get; } = new();

    [Authored]
    public float Min
    {
        get => min;
        set
        {
            min = value;
            Value = this.value;
        }
    }

    [Authored]
    public float Max
    {
        get => max;
        set
        {
            max = value;
            Value = this.value;
        }
    }

    /// <summary>Only whole numbers.</summary>
    [Authored]
    public bool Whole
    {
        get => isWhole;
        set
        {
            isWhole = value;
            Value = this.value;
        }
    }

    [Authored]
    public float Value
    {
        get => Allowed(value);
        set
        {
            // Content files may say the value before its limits.
            var next = IsCreated ? Allowed(value) : value;
            var isNew = next != this.value;
            this.value = next;
            Show();
            if (isNew && IsCreated)
                Changed.Raise(next);
        }
    }

    /// <summary>Shown up to the value.</summary>
    [Authored]
    public Image? Filling { get; set; }

    /// <summary>Stands at the value; its parent is the line.</summary>
    [Authored]
    public RectTransform? Handle { get; set; }

    private float Share => max > min ? (Value - min) / (max - min) : 0;

    public override void OnPointerDown(PointerEvent e)
    {
        base.OnPointerDown(e);
        Follow(e);
    }

    public virtual void OnBeginDrag(PointerEvent e)
    {
    }

    public virtual void OnDrag(PointerEvent e) => Follow(e);

    protected internal override void OnCreate()
    {
        value = Allowed(value);
        Show();
    }

    private void Follow(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !IsInteractable)
            return;

        var line = Handle?.Parent as RectTransform ?? (RectTransform)Transform;
        var at = EventSystem.PointOn(line, e.Position).X;
        if (line.Rect.Width > 0)
            Value = min + (at - line.Rect.X) / line.Rect.Width * (max - min);
    }

    private float Allowed(float wanted) => Math.Clamp(isWhole ? MathF.Round(wanted) : wanted, min, Math.Max(min, max));

    private void Show()
    {
        if (Filling != null)
        {
            Filling.Type = ImageType.Filled;
            Filling.FillAmount = Share;
        }
        if (Handle != null)
        {
            Handle.AnchorMin = Handle.AnchorMin with { X = Share };
            Handle.AnchorMax = Handle.AnchorMax with { X = Share };
        }
    }
}
