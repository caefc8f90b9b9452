/*
 * Maps a control's state to a tint, which Selectable looks up when the state changes and passes to
 * its graphic's FadeTo.
 */
namespace Engine;

public enum ControlState
{
    Normal,
    Highlighted,
    Pressed,
    Selected,
    Disabled,
}

/// <summary>The tints that a control gives its graphic.</summary>
public sealed class StateColors
{
    [Authored]
    public Color Normal { get; set; } = Color.White;

    [Authored]
    public Color Highlighted { get; set; } = Color.White;

    [Authored]
    public Color Pressed { get; set; } = new(0.84f, 0.81f, 0.84f);

    [Authored]
    public Color Selected { get; set; } = Color.White;

    [Authored]
    public Color Disabled { get; set; } = new(0.78f, 0.74f, 0.76f);

    /// <summary>
    /// Zero or less shows the new tint at once, since Fade then skips the blend.
    /// </summary>
    [Authored]
    public float FadeSeconds { get; set; } = 0.08f;

    /// <summary>
    /// Tints multiply the vertex colours, so white for an undefined state leaves the graphic as it
    /// is.
    /// </summary>
    public Color this[ControlState state] => state switch
    {
        ControlState.Normal => Normal,
        ControlState.Highlighted => Highlighted,
        ControlState.Pressed => Pressed,
        ControlState.Selected => Selected,
        ControlState.Disabled => Disabled,
        _ => Color.White,
    };
}
