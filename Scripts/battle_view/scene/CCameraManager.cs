/*
 * Places, moves and turns the main camera according to the current positioning, which supplies an
 * offset from the target and a viewing direction. SetInitialPosition jumps there at once, while
 * the other two moves hand the work to the movement controller. Set Positioning before calling
 * them, since each reads it only at the time of the call.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>Travels with the party.</summary>
public sealed class CCameraManager : Component, IMoveTarget
{
    private const float MoveSpeed = 10;
    private const float RotationSpeed = 2;

    [Authored] private Camera mainCamera = null!;

    private CSimpleMovementController movementController = null!;
    private CCameraPositioning? positioning;

    public Camera MainCamera => mainCamera;
    public float DistanceFromTarget { get; set; }

    /// <summary>Setting none keeps the old one.</summary>
    public CCameraPositioning? Positioning
    {
        get => positioning;
        set => positioning = value ?? positioning;
    }

    /// <summary>
    /// Until a positioning is set, the camera sits right on its target and looks along positive Z.
    /// </summary>
    public Vector3 PositionOffset => positioning?.PositionOffset ?? default;
    public Vector3 Direction => positioning?.CameraAngle ?? Vector3.UnitZ;

    private void Ctor(CSimpleMovementController movementController) => this.movementController = movementController;

    public void Initialize()
    {
    }

    public void SetInitialPosition(Vector3 position)
    {
        mainCamera.Transform.Position = position + PositionOffset;
        mainCamera.Transform.Rotation = Rotations.Look(Direction);
    }

    /// <summary>
    /// Both ends of the path are read now, so a target that moves later is not followed.
    /// </summary>
    public void MoveToPosition(Transform target, Action onDone, float delay) =>
        movementController.AddSimpleMovement(mainCamera.Transform, [mainCamera.Transform.Position, target.Position + PositionOffset], MoveSpeed, onDone, delay);

    public void RotateToNewDirection() => movementController.AddRotationMovement(mainCamera.Transform, Direction, RotationSpeed, null);
}
