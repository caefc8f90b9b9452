namespace Engine;

/// <summary>Shows what lies below its object only where the graphic of that object has a picture.</summary>
[Needs(typeof(RectTransform))]
public sealed class Mask : Component
{
    /// <summary>False hides the graphic itself.</summary>
    [Authored]
    public bool ShowsGraphic { get; set; } = true;

    protected internal override void OnEnable() => Canvases.MarkChanged();

    protected internal override void OnDisable() => Canvases.MarkChanged();
}
