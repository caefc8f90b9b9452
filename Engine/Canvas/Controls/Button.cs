using System.Numerics;

namespace Engine;

/// <summary>Clicks. While it is held down its content sinks with the pressed picture.</summary>
public class Button : Selectable, IPointerClick, IContentEffect
{
    private const float GrowSeconds = 0.08f;

    private ControlState state;
    private Fade growth = new(Color.Clear);
    private float lastClick = float.NegativeInfinity;

    [Authored]
    public Signal Click { get; } = new();

    public Image? Image => Target as Image;

    /// <summary>Takes the place of the image's sprite while the button is held down.</summary>
    [Authored]
    public Sprite? PressedSprite { get; set; }

    /// <summary>How far the content sinks with the pressed sprite, in units.</summary>
    [Authored]
    public float Sink { get; set; }

    /// <summary>By which part it grows below the pointer.</summary>
    [Authored]
    public float HoverGrowth { get; set; }

    /// <summary>In seconds. For so long it takes no other click: where something is paid, a double click counts once.</summary>
    [Authored]
    public float RestAfterClick { get; set; }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button != PointerButton.Left || !IsInteractable || Time.UnscaledNow - lastClick < RestAfterClick)
            return;

        lastClick = Time.UnscaledNow;
        Click.Raise();
    }

    public override void OnState(ControlState s, bool instant)
    {
        state = s;
        if (PressedSprite != null && Image != null)
            Image.Standin = s == ControlState.Pressed ? PressedSprite : null;
        if (HoverGrowth != 0)
            growth = growth.To(new Color(0, 0, 0, s == ControlState.Highlighted ? 1 : 0), instant ? 0 : GrowSeconds, unscaled: true);
        base.OnState(s, instant);
    }

    private protected override void Apply(ref CanvasState canvas)
    {
        base.Apply(ref canvas);
        if (HoverGrowth != 0 && growth.Now.A is > 0 and var share)
            canvas.Nudge = Nudge.About(((RectTransform)Transform).WorldArea.Center, 1 + HoverGrowth * share).Then(canvas.Nudge);
    }

    void IContentEffect.ApplyToContent(ref CanvasState canvas)
    {
        if (Sink != 0 && state == ControlState.Pressed)
            canvas.Nudge = Nudge.By(new Vector2(0, -MathF.Round(Sink * canvas.Scale))).Then(canvas.Nudge);
    }
}
