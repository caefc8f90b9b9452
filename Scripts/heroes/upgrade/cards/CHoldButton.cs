using Engine;

namespace Client;

/// <summary>Acts at once when it is pressed, and again and again while it is held.</summary>
public sealed class CHoldButton : Component, IPointerDown, IPointerUp
{
    public readonly Signal Step = new();

    private bool isHeld;
    private float pause;

    /// <summary>Seconds between the first and the second time.</summary>
    [Authored] private float firstTimeHoldDuration = 0.5f;

    /// <summary>Seconds between all later ones.</summary>
    [Authored] private float updateHoldDuration = 0.1f;

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
            return;

        (isHeld, pause) = (true, firstTimeHoldDuration);
        Step.Raise();
    }

    public void OnPointerUp(PointerEvent e) => LetGo();

    /// <summary>Holding it on brings nothing more.</summary>
    public void LetGo() => isHeld = false;

    protected override void OnUpdate()
    {
        if (!isHeld)
            return;

        pause -= Time.UnscaledDelta;
        if (pause > 0)
            return;

        pause += updateHoldDuration;
        Step.Raise();
    }

    protected override void OnDisable() => isHeld = false;

    protected override void OnFocus(bool hasFocus) => isHeld = false;
}
