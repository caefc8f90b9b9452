namespace Engine;

/// <summary>A control that the pointer can reach, with a look for each state.</summary>
[Needs(typeof(RectTransform))]
public abstract class Selectable : Component, IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ICanvasEffect
{
    private bool isInteractable = true, isAllowed = true, looksAllowed = true, isOver, isHeld, keepsLook;
    private ControlState? shown;

    [Authored]
    public bool Interactable
    {
        get => isInteractable;
        set
        {
            isInteractable = value;
            Refresh();
        }
    }

    /// <summary>The graphic that is tinted; without one that of its own object.</summary>
    [Authored]
    public Graphic? Target { get; set; }

    [Authored]
    public StateColors Colors { get; set; } = new();

    /// <summary>While it cannot be used it is grey with all that lies in it.</summary>
    [Authored]
    public bool GreyWhenDisabled { get; set; }

    /// <summary>While it is true the control does not show what becomes of it. For screens that are on their way.</summary>
    public bool KeepsLook
    {
        get => keepsLook;
        set
        {
            keepsLook = value;
            Refresh();
        }
    }

    /// <summary>Interactable itself, and in no group that is not.</summary>
    public bool IsInteractable => isInteractable && isAllowed;

    protected ControlState State =>
        !isInteractable || !looksAllowed ? ControlState.Disabled
        : isHeld && isOver ? ControlState.Pressed
        : isOver ? ControlState.Highlighted
        : EventSystem.Current.Selected == Object ? ControlState.Selected
        : ControlState.Normal;

    /// <summary>Called when the state has changed, and once without delay when the control is switched on.</summary>
    public virtual void OnState(ControlState s, bool instant) =>
        Target?.FadeTo(Colors[s], instant ? 0 : Colors.FadeSeconds, unscaled: true, withAlpha: true);

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;

        isHeld = true;
        Refresh();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;

        isHeld = false;
        Refresh();
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        isOver = true;
        Refresh();
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        isOver = false;
        Refresh();
    }

    void ICanvasEffect.Apply(ref CanvasState state) => Apply(ref state);

    /// <summary>
    /// Told once a frame by the canvas whether the groups around it are interactable. Groups that hide it switch it off as
    /// well, but it must not come back with the look of a disabled control.
    /// </summary>
    internal void SetAllowed(bool value, bool isHidden)
    {
        (isAllowed, looksAllowed) = (value, value || isHidden);
        try
        {
            Refresh();
        }
        catch (Exception fault)
        {
            EngineLog.Write(fault, this);
        }
    }

    private protected virtual void Apply(ref CanvasState canvas)
    {
        if (GreyWhenDisabled && shown == ControlState.Disabled)
            canvas.Grey = 1;
    }

    protected internal override void OnEnable()
    {
        Target ??= Object.Get<Graphic>();
        isOver = EventSystem.Current.IsOver(Object);
        shown = null;
        Refresh();
        Canvases.MarkChanged();
    }

    protected internal override void OnDisable()
    {
        (isOver, isHeld) = (false, false);
        Canvases.MarkChanged();
    }

    private void Refresh()
    {
        var state = State;
        if (shown == state || keepsLook || !IsLive)
            return;

        var isFirst = shown == null;
        shown = state;
        OnState(state, isFirst);
    }
}
