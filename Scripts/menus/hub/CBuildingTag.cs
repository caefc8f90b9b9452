using Engine;

namespace Client;

/// <summary>A name that stays over its building while the view moves.</summary>
public sealed class CBuildingTag : Component
{
    [Authored] private Transform targetPosition = null!;
    [Authored] private Camera camera = null!;
    [Authored] private RectTransform canvasTransform = null!;

    protected override void OnLateUpdate() => ((RectTransform)Transform).SetCanvasPositionFromWorld(camera, canvasTransform, targetPosition.Position);
}
