namespace Engine;

/// <summary>Fades an object with everything below it, or takes it out of the pointer's reach.</summary>
public sealed class CanvasGroup : Component, ICanvasEffect
{
    [Authored]
    public float Alpha { get; set; } = 1;

    /// <summary>False disables all controls below it.</summary>
    [Authored]
    public bool Interactable { get; set; } = true;

    /// <summary>False lets the pointer through.</summary>
    [Authored]
    public bool BlocksRaycasts { get; set; } = true;

    void ICanvasEffect.Apply(ref CanvasState state)
    {
        state.Tint = state.Tint.WithAlpha(state.Tint.A * Alpha);
        state.Interactable &= Interactable;
        state.BlocksRaycasts &= BlocksRaycasts;
    }

    protected internal override void OnEnable() => Canvases.MarkChanged();

    protected internal override void OnDisable() => Canvases.MarkChanged();
}
