namespace Engine;

/// <summary>Shows only what lies inside of its rectangle, which must not be turned. On canvases in the world take a <see cref="Mask"/>.</summary>
[Needs(typeof(RectTransform))]
public sealed class RectMask : Component
{
    protected internal override void OnEnable() => Canvases.MarkChanged();

    protected internal override void OnDisable() => Canvases.MarkChanged();
}
