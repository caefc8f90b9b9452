using System.Collections;
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>
/// Lets the player turn a model by dragging, gives it a swing when it is let go, and turns it by itself. A drag in a
/// direction that the model does not use can go to the scroll view around it.
/// </summary>
public sealed class CModelRotator : Component, IPointerDown, IPointerUp, IDrag
{
    private const float SmallestDrag = 0.01f;
    private const float SmallestSensitivity = 0.0001f;

    /// <summary>The pointers that hold the model.</summary>
    private readonly Dictionary<int, PointerEvent> pointers = [];

    /// <summary>Where each of them was at the last step.</summary>
    private readonly Dictionary<int, Vector2> seenPositions = [];

    private readonly List<float> axisAutoSpeed = [];
    private readonly List<EControlAxis> parentAxes = [];

    /// <summary>Its signs say which way the last real drag went.</summary>
    private Vector2 lastNotNullDeltaDragVector;

    /// <summary>The speed of the drag, and afterwards of the swing.</summary>
    private Vector2 deltaDragVector;

    private bool dragTriggered;
    private bool isInited;
    private Routine? stepRoutine;
    private float fixedUnscaledDeltaTime;
    private EControlLock controlLock;

    [Authored] private Transform objectToRotate = null!;
    [Authored] private float autoRotationSpeed = 1;
    [Authored] private float mouseSensitivity = 1;
    [Authored] private float touchSensitivity = 1;

    /// <summary>What a swing loses in each step.</summary>
    [Authored] private float smoothSloweringSpeed = 0.1f;

    [Authored] private bool enableSmoothMove;
    [Authored] private bool enableManualRotation = true;
    [Authored] private bool ignoreTimescale;
    [Authored] private bool useFixedStep = true;
    [Authored] private ScrollView? parentScrollRect;

    /// <summary>A gesture belongs to the model or to the scroll view, not to both.</summary>
    [Authored] private bool exclusiveControl;

    [Authored] private SAxisRotationInfo[] controlledAxes = [];

    /// <summary>Cannot be taken away.</summary>
    public Transform? ObjectToRotate
    {
        get => objectToRotate;
        set => objectToRotate = value ?? objectToRotate;
    }

    public bool IgnoreTimescale
    {
        get => ignoreTimescale;
        set
        {
            ignoreTimescale = value;
            if (IsActiveAndEnabled)
                StartRealTimeSteps();
        }
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!pointers.TryAdd(e.Id, e))
            return;

        seenPositions[e.Id] = e.Position;
        dragTriggered = true;
        LockControlAxis(e);
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (!pointers.Remove(e.Id))
            return;

        MeasureDelta(e);
        dragTriggered = false;
        OnEndDrag(e);
    }

    public void OnBeginDrag(PointerEvent e) => LockControlAxis(e);

    public void OnDrag(PointerEvent e)
    {
        LockControlAxis(e);
        if (controlLock == EControlLock.Parent)
        {
            parentScrollRect?.OnDrag(e);
            return;
        }
        if (!enableManualRotation)
            return;

        deltaDragVector = e.Delta;
        if (deltaDragVector.Length() >= SmallestDrag)
            lastNotNullDeltaDragVector = deltaDragVector;
        var sensitivity = CPlatform.IsMobileDevice ? touchSensitivity : mouseSensitivity;
        foreach (var axis in controlledAxes)
            objectToRotate.Rotate(axis.GetRotation(GetAxisValueDelta(axis.DetectionAxis)) * axis.SensitivityMultiplier * sensitivity, world: true);
    }

    /// <summary>The steps ask the pointers themselves. Without this a scroll view around the model would take every drag.</summary>
    void IDrag.OnDrag(PointerEvent e)
    {
    }

    public void OnEndDrag(PointerEvent e)
    {
        parentScrollRect?.OnEndDrag(e);
        if (enableManualRotation)
        {
            deltaDragVector = e.Delta;
            for (var i = 0; i < controlledAxes.Length; i++)
                Swing(i);
        }
        controlLock = EControlLock.None;
        dragTriggered = false;
    }

    /// <summary>Full speed along a direction of dragging, or along all for <see cref="EControlAxis.None"/>.</summary>
    public void SetImpuls(EControlAxis pAxis)
    {
        foreach (var axis in controlledAxes)
            if (pAxis == EControlAxis.None || axis.DetectionAxis == pAxis)
                SetImpuls(axis.DetectionAxis, axis.MaxRotationSpeed);
    }

    public void SetImpuls(EControlAxis pAxis, float pSpeed)
    {
        var now = GetAxisValueDelta(pAxis);
        var speed = pSpeed >= 0 ? CMath.Max(now, pSpeed) : CMath.Min(now, pSpeed);
        SetAxisValueDelta(pAxis, speed * CMath.Sign(Component(lastNotNullDeltaDragVector, pAxis)));
    }

    /// <summary>Back to the rotation of its own.</summary>
    public void Reset(EControlAxis pAxis)
    {
        Init();
        for (var i = 0; i < controlledAxes.Length; i++)
        {
            var axis = controlledAxes[i];
            if (pAxis != EControlAxis.None && axis.DetectionAxis != pAxis)
                continue;

            axisAutoSpeed[i] = axis.AutoRotationSpeed;
            SetAxisValueDelta(axis.DetectionAxis, axis.EnableAutorotation ? axis.AutoRotationSpeed : 0);
            lastNotNullDeltaDragVector = With(lastNotNullDeltaDragVector, axis.DetectionAxis, SmallestDrag * CMath.Sign(axis.AutoRotationSpeed));
        }
    }

    public float GetAxisValueDelta(EControlAxis pAxis) => Component(deltaDragVector, pAxis);

    protected override void OnCreate() => Init();

    protected override void OnEnable()
    {
        Init();
        foreach (var axis in controlledAxes)
            if (axis.MaxImpulseWhenEnabled)
                SetImpuls(axis.DetectionAxis, axis.MaxRotationSpeed);
        StartRealTimeSteps();
    }

    protected override void OnDisable()
    {
        Stop(stepRoutine);
        stepRoutine = null;
        // Whoever held the model lets go of it unseen, and the list around it must not wait for that.
        if (controlLock == EControlLock.Parent)
            foreach (var held in pointers.Values)
                parentScrollRect?.OnEndDrag(held);
        pointers.Clear();
        (dragTriggered, controlLock) = (false, EControlLock.None);
    }

    protected override void OnFixedUpdate()
    {
        if (!ignoreTimescale && useFixedStep)
            DoStep();
    }

    protected override void OnUpdate()
    {
        if (!ignoreTimescale && !useFixedStep)
            DoStep();
    }

    private static float Component(Vector2 vector, EControlAxis axis) => axis switch
    {
        EControlAxis.X => vector.X,
        EControlAxis.Y => vector.Y,
        _ => 0,
    };

    private static Vector2 With(Vector2 vector, EControlAxis axis, float value) => axis switch
    {
        EControlAxis.X => vector with { X = value },
        EControlAxis.Y => vector with { Y = value },
        _ => vector,
    };

    private static float TowardsZero(float value, float step) => CMath.Sign(value) * CMath.Max(0, CMath.Abs(value) - step);

    /// <summary>A pointer that rests reports no movement, so the way since the last step counts.</summary>
    private void MeasureDelta(PointerEvent e)
    {
        e.Delta = e.Position - seenPositions[e.Id];
        seenPositions[e.Id] = e.Position;
    }

    private void SetAxisValueDelta(EControlAxis axis, float value) => deltaDragVector = With(deltaDragVector, axis, value);

    private void Init()
    {
        if (isInited)
            return;

        isInited = true;
        fixedUnscaledDeltaTime = Time.FixedDelta;
        parentAxes.AddRange([EControlAxis.X, EControlAxis.Y]);
        foreach (var axis in controlledAxes)
        {
            axisAutoSpeed.Add(axis.AutoRotationSpeed);
            parentAxes.Remove(axis.DetectionAxis);
        }
    }

    private void StartRealTimeSteps()
    {
        Stop(stepRoutine);
        stepRoutine = ignoreTimescale ? Run(StepInRealTime()) : null;
    }

    private IEnumerator StepInRealTime()
    {
        var wait = Wait.RealSeconds(fixedUnscaledDeltaTime);
        while (true)
        {
            DoStep();
            yield return useFixedStep ? wait : null;
        }
    }

    private void DoStep()
    {
        foreach (var held in pointers.Values)
        {
            MeasureDelta(held);
            OnDrag(held);
        }
        if (enableManualRotation && dragTriggered)
            return;

        var frames = useFixedStep ? 1 : Time.Delta / fixedUnscaledDeltaTime;
        for (var i = 0; i < controlledAxes.Length; i++)
        {
            var axis = controlledAxes[i];
            var auto = axisAutoSpeed[i] * frames;
            var drag = GetAxisValueDelta(axis.DetectionAxis);
            var hasSlowedDown = !enableSmoothMove || (auto >= 0 ? auto >= drag : auto <= drag);
            objectToRotate.Rotate(axis.GetRotation(axis.EnableAutorotation && hasSlowedDown ? auto : drag) * autoRotationSpeed, world: true);
        }

        if (enableSmoothMove)
        {
            deltaDragVector = deltaDragVector.Length() > SmallestDrag
                ? new Vector2(TowardsZero(deltaDragVector.X, smoothSloweringSpeed), TowardsZero(deltaDragVector.Y, smoothSloweringSpeed))
                : Vector2.Zero;
        }
    }

    /// <summary>The first movement that clearly goes one way decides whose the gesture is.</summary>
    private void LockControlAxis(PointerEvent e)
    {
        if (parentScrollRect == null || !exclusiveControl || controlLock != EControlLock.None)
            return;

        var (x, y) = (CMath.Abs(e.Delta.X), CMath.Abs(e.Delta.Y));
        if (x == y)
            return;

        if (parentAxes.Contains(x > y ? EControlAxis.X : EControlAxis.Y))
        {
            controlLock = EControlLock.Parent;
            parentScrollRect.OnBeginDrag(e);
        }
        else
        {
            controlLock = EControlLock.Rotator;
            dragTriggered = enableManualRotation;
        }
    }

    /// <summary>After a release the model goes on in the direction of the drag.</summary>
    private void Swing(int index)
    {
        var axis = controlledAxes[index];
        if (axis.SensitivityMultiplier <= SmallestSensitivity || axis.DetectionAxis == EControlAxis.None)
            return;

        axisAutoSpeed[index] = CMath.Abs(axisAutoSpeed[index]) * CMath.Sign(Component(lastNotNullDeltaDragVector, axis.DetectionAxis));
        SetAxisValueDelta(axis.DetectionAxis, CMath.Clamp(GetAxisValueDelta(axis.DetectionAxis), -axis.MaxRotationSpeed, axis.MaxRotationSpeed));
    }
}
