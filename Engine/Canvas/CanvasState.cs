namespace Engine;

/// <summary>What canvases hand down while they draw: each object may change it for itself and everything below.</summary>
internal struct CanvasState
{
    public Color Tint;

    /// <summary>How far pictures are drained to grey, from 0 to 1.</summary>
    public float Grey;

    public bool Interactable;
    public bool BlocksRaycasts;

    /// <summary>Pixels per unit.</summary>
    public float Scale;

    /// <summary>A passing shift and growth about a point, in pixels, that no rectangle knows of.</summary>
    public Nudge Nudge;
}

/// <summary>A component that changes how its object and all below it are drawn.</summary>
internal interface ICanvasEffect
{
    void Apply(ref CanvasState state);
}

/// <summary>A component that changes how everything below its object is drawn, but not the object itself.</summary>
internal interface IContentEffect
{
    void ApplyToContent(ref CanvasState state);
}
