using System.Collections;
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// Lets the player look at a hero from all sides: dragging turns and raises the camera, two fingers or the mouse wheel bring
/// it closer. It lies on an area of the canvas behind all menus.
/// </summary>
public sealed class CHeroSceneCameraController : Component, IPointerDown, IPointerUp, IScroll
{
    /// <summary>One step of the wheel, or one press of a page key, counts as if two fingers had parted by so many pixels.</summary>
    private const float PixelsOfNotch = 40;

    /// <summary>Tells when the player begins to turn the hero, and when he stops.</summary>
    public readonly CEvent<bool> OnRotationChange = new();

    [Authored] private RigCamera cameraRig = null!;
    [Authored] private Transform cameraFollow = null!;

    /// <summary>Degrees a pixel.</summary>
    [Authored] private float xSensitivity = 0.35f;

    /// <summary>Units a pixel.</summary>
    [Authored] private float ySensitivity = 0.004f;

    /// <summary>Units a pixel.</summary>
    [Authored] private float zoomSensitivity = 0.008f;

    [Authored] private float minCameraHeight = 0.4f;

    /// <summary>Seconds for which the hero turns on after a flick.</summary>
    [Authored] private float rotationFalloutDuration = 0.9f;

    [Authored] private Curve rotationFalloutCurve = new(new Vector2(0, 1), new Vector2(1, 0));

    /// <summary>Pixels.</summary>
    [Authored] private float maxRotationFalloutImpulse = 25;

    private CInputActions inputActions = null!;
    private CHeroesMenu? heroesMenu;
    private Quaternion defaultRotation;
    private Routine? control, coasting;
    private bool isMoving;
    private int zoomInputCount;
    private float prevZoomDistance, prevXInputPosition, prevYInputPosition, lastXInputVector;
    private float maxCameraHeight = float.MaxValue, minCameraZoom, maxCameraZoom = float.MaxValue;

    private bool IsZooming => zoomInputCount > 0;

    /// <summary>Not while another hero is on the way, nor while the player pulls the list of heroes.</summary>
    private bool CanRotate => heroesMenu?.CanRotate ?? true;

    /// <summary>Shows a hero as its size demands, from the front.</summary>
    public void SetupBoundaries(float maxCameraHeight, float defaultCameraHeight, float minCameraZoom, float maxCameraZoom, float defaultCameraZoom, Vector2 cameraOffset)
    {
        (this.maxCameraHeight, this.minCameraZoom, this.maxCameraZoom) = (maxCameraHeight, minCameraZoom, maxCameraZoom);
        if (cameraRig.Body is { } body)
            body.Distance = defaultCameraZoom;
        cameraFollow.Position = cameraFollow.Position with { Y = defaultCameraHeight };
        cameraFollow.LocalPosition = new Vector3(cameraOffset.X, cameraFollow.LocalPosition.Y, cameraOffset.Y);
        cameraFollow.Rotation = defaultRotation;
    }

    /// <summary>Makes room for what lies at the right of the hero.</summary>
    /// <param name="share">Of the distance to the hero, by which it stands further to the left.</param>
    public void SetAside(float share, float seconds)
    {
        if (cameraRig.Body is not { } body)
            return;

        Tweens.KillAll(cameraRig);
        Tweens.To(() => body.Aside, aside => body.Aside = aside, share, seconds).Ease(Ease.InOutSine).For(cameraRig);
    }

    public void OnPointerDown(PointerEvent e)
    {
        isMoving = true;
        OnRotationChange.Invoke(true);
        (prevXInputPosition, prevYInputPosition, lastXInputVector) = (e.Position.X, e.Position.Y, 0);
        StartControl();
    }

    public void OnPointerUp(PointerEvent e) => EndDrag();

    public void OnScroll(PointerEvent e) => Zoom(e.Scroll.Y * PixelsOfNotch);

    protected override void OnUpdate()
    {
        if (Keyboard.Pressed(Key.PageUp))
            Zoom(PixelsOfNotch);
        if (Keyboard.Pressed(Key.PageDown))
            Zoom(-PixelsOfNotch);
    }

    /// <summary>Another window has the mouse now, and nobody will tell when its button is let go.</summary>
    protected override void OnFocus(bool hasFocus)
    {
        if (!hasFocus)
            EndDrag();
    }

    protected override void OnDestroy()
    {
        inputActions.Player.SecondaryTouchContact.Started.Remove(OnZoomStarted);
        inputActions.Player.SecondaryTouchContact.Canceled.Remove(OnZoomEnded);
        Stop(control);
        heroesMenu?.SetHeroSceneCameraController(null);
    }

    private void Ctor(CInputActions inputActions, CQrMenuManager? menuManager = null)
    {
        this.inputActions = inputActions;
        defaultRotation = cameraFollow.Rotation;
        inputActions.Player.SecondaryTouchContact.Started.Add(OnZoomStarted);
        inputActions.Player.SecondaryTouchContact.Canceled.Add(OnZoomEnded);

        heroesMenu = menuManager?.GetMenu<CHeroesMenu>(EMenuId.HeroesMenu);
        heroesMenu?.SetHeroSceneCameraController(this);
        if (menuManager?.GetMenu<CSummoningMenu>(EMenuId.SummoningMenu) is { } summoningMenu)
            summoningMenu.heroSceneCameraController = this;
    }

    private void EndDrag()
    {
        if (!isMoving)
            return;

        isMoving = false;
        OnRotationChange.Invoke(false);
        StopControl();
        if (!IsZooming && CanRotate)
            coasting = Run(Coast());
    }

    private void OnZoomStarted(InputContext context)
    {
        zoomInputCount++;
        prevZoomDistance = FingerDistance();
        StartControl();
    }

    private void OnZoomEnded(InputContext context)
    {
        zoomInputCount--;
        StopControl();
    }

    private void StartControl()
    {
        Stop(coasting);
        coasting = null;
        control ??= Run(Control());
    }

    private void StopControl()
    {
        if (isMoving || IsZooming)
            return;

        Stop(control);
        control = null;
    }

    private IEnumerator Control()
    {
        while (true)
        {
            yield return Wait.EndOfFrame;
            if (IsZooming)
            {
                var distance = FingerDistance();
                Zoom(distance - prevZoomDistance);
                prevZoomDistance = distance;
            }
            else if (isMoving)
                Drag(inputActions.UI.Point.Read<Vector2>());
        }
    }

    private void Drag(Vector2 pointer)
    {
        var at = cameraFollow.Position;
        cameraFollow.Position = at with { Y = Math.Clamp(at.Y - (pointer.Y - prevYInputPosition) * ySensitivity, minCameraHeight, MathF.Max(minCameraHeight, maxCameraHeight)) };
        lastXInputVector = pointer.X - prevXInputPosition;
        (prevXInputPosition, prevYInputPosition) = (pointer.X, pointer.Y);
        if (CanRotate)
            Turn(lastXInputVector);
    }

    private IEnumerator Coast()
    {
        var impulse = Math.Clamp(lastXInputVector, -maxRotationFalloutImpulse, maxRotationFalloutImpulse);
        for (var t = 0f; t < rotationFalloutDuration; t += Time.Delta)
        {
            Turn(impulse * Math.Clamp(rotationFalloutCurve.Evaluate(t / rotationFalloutDuration), 0, 1));
            yield return null;
        }
        coasting = null;
    }

    private void Turn(float pixels) => cameraFollow.Rotate(new Vector3(0, pixels * xSensitivity, 0));

    private void Zoom(float pixels)
    {
        if (pixels != 0 && CanRotate && cameraRig.Body is { } body)
            body.Distance = Math.Clamp(body.Distance - pixels * zoomSensitivity, minCameraZoom, maxCameraZoom);
    }

    private float FingerDistance() =>
        Vector2.Distance(inputActions.Player.PrimaryTouchPosition.Read<Vector2>(), inputActions.Player.SecondaryTouchPosition.Read<Vector2>());
}
