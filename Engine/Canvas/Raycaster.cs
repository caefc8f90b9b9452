namespace Engine;

/// <summary>Lets the pointer reach the graphics of the canvas on its object. Without an enabled one a canvas is only looked at.</summary>
public sealed class Raycaster : Component
{
    protected internal override void OnEnable() => Canvases.MarkChanged();

    protected internal override void OnDisable() => Canvases.MarkChanged();
}
