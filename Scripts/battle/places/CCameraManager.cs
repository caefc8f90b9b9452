using System.Numerics;
using Engine;

namespace Client;

/// <summary>Leads the fight's camera along with the party.</summary>
public sealed class CCameraManager : Component, IMoveTarget
{
    private const float MoveSpeed = 10;
    private const float RotationSpeed = 2;

    /// <summary>Width by height of the screens for which scenes are framed. Narrower ones see as much by a wider angle.</summary>
    private const float FullAspect = 2;

    [Authored] private Camera mainCamera = null!;
    [Authored] private RigCamera virtualCamera = null!;

    /// <summary>The point that the camera follows.</summary>
    [Authored] private Transform followTransform = null!;

    private CSimpleMovementController movementController = null!;
    private CTimeController? timeController;
    private Transform? defaultFollowTarget;
    private CCameraPositioning? positioning;
    private float currentScale = 1;
    private float fieldOfView;

    public Camera MainCamera => mainCamera;

    /// <summary>Of the present formation, for others to know.</summary>
    public float DistanceFromTarget { get; set; }

    /// <summary>In degrees, before it is fitted to the screen.</summary>
    public float FieldOfView
    {
        get => fieldOfView;
        set
        {
            fieldOfView = value;
            virtualCamera.FieldOfView = currentScale * value;
        }
    }

    /// <summary>Setting none keeps the old one.</summary>
    public CCameraPositioning? Positioning
    {
        get => positioning;
        set => positioning = value ?? positioning;
    }

    public Vector3 PositionOffset => positioning?.PositionOffset ?? default;
    public Vector3 Direction => positioning?.CameraAngle ?? Vector3.UnitZ;

    private static float ScaleOfScreen => MathF.Max(FullAspect * Screen.Height / Screen.Width, 1);

    private void Ctor(CSimpleMovementController movementController, CTimeController timeController)
    {
        this.movementController = movementController;
        this.timeController = timeController;
        defaultFollowTarget = virtualCamera.Follow;
        timeController.OnTimescaleChange.AddListener(CheckCameraSpeed);
    }

    protected override void OnEnable() => timeController?.OnTimescaleChange.AddListener(CheckCameraSpeed);

    protected override void OnDisable() => timeController?.OnTimescaleChange.RemoveListener(CheckCameraSpeed);

    /// <summary>
    /// The place appears a frame later: making all that is in it takes long enough, and so does drawing it for the first time.
    /// </summary>
    public void Initialize()
    {
        EnableCamera(false);
        App.Post(() => EnableCamera(true));
        currentScale = ScaleOfScreen;
        FieldOfView = virtualCamera.FieldOfView;
    }

    /// <summary>Players may change the shape of the window while they watch.</summary>
    protected override void OnUpdate()
    {
        if (fieldOfView <= 0 || currentScale == ScaleOfScreen)
            return;

        currentScale = ScaleOfScreen;
        FieldOfView = fieldOfView;
    }

    public void EnableCamera(bool isEnabled) => mainCamera.Enabled = isEnabled;

    public void SetInitialPosition(Vector3 position)
    {
        followTransform.Position = virtualCamera.Transform.Position = position + PositionOffset;
        virtualCamera.Transform.Rotation = Rotations.Look(Direction);
    }

    public void MoveToPosition(Transform target, Action onDone, float delay) =>
        movementController.AddSimpleMovement(followTransform, [followTransform.Position, target.Position + PositionOffset], MoveSpeed, onDone, delay, rotate: true);

    public void RotateToNewDirection() => movementController.AddRotationMovement(virtualCamera.Transform, Direction, RotationSpeed, null);

    /// <summary>The camera rests while the game is paused.</summary>
    public void CheckCameraSpeed() => virtualCamera.Follow = timeController!.TimeScale == 0 ? null : defaultFollowTarget;
}
