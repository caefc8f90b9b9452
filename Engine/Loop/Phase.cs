namespace Engine;

/// <summary>The parts of a frame, in their order.</summary>
public enum Phase
{
    Clock,
    Window,
    Posted,
    Input,
    Scenes,
    Start,
    Fixed,
    Update,
    Routines,
    Tweens,
    Motion,
    Late,
    Removal,
    Canvases,
    Drawing,
    EndOfFrame,
    Show,
}
