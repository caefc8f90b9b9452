using System.Numerics;
using Engine;

namespace Client;

/// <summary>
/// Moves and turns objects in game time, and tells when they have arrived. It steps as often as the engine lets it, so that
/// even a slow frame moves smoothly.
/// </summary>
public sealed class CSimpleMovementController : Component
{
    /// <summary>Seconds; steps closer together than this are not worth it.</summary>
    private const float MinUpdateDelay = 0.005f;

    private readonly List<CMovement> movements = [];

    private CTimeController timeController = null!;
    private float deltaTime;
    private double lastUpdateTime;

    private void Ctor(CTimeController timeController) => this.timeController = timeController;

    /// <summary>Straight from point to point. The target is put on the first one at once, even before the delay.</summary>
    /// <param name="rotate">Whether it looks where it goes.</param>
    public void AddSimpleMovement(Transform target, ReadOnlySpan<Vector3> positions, float speed, Action? onDone, float delay = 0, bool rotate = false) =>
        Add(new CSimpleMovement { Delay = delay, Rotate = rotate }, target, positions, speed, onDone);

    public void AddSimpleMovement(Transform target, ReadOnlySpan<Transform> positions, float speed, Action? onDone, float delay = 0, bool rotate = false) =>
        AddSimpleMovement(target, PlacesOf(positions, stackalloc Vector3[positions.Length]), speed, onDone, delay, rotate);

    /// <summary>Through at least three points, with soft corners.</summary>
    public void AddCurvedMovement(Transform target, ReadOnlySpan<Transform> positions, float speed, Action? onDone, float delay = 0) =>
        Add(new CCurvedMovement { Delay = delay }, target, PlacesOf(positions, stackalloc Vector3[positions.Length]), speed, onDone);

    /// <summary>Takes the place of an earlier turn of the same target, whose callback then never runs.</summary>
    /// <param name="direction">Of length 1; nobody ever looks along a direction of length 0.</param>
    public void AddRotationMovement(Transform target, Vector3 direction, float speed, Action? onDone, float delay = 0)
    {
        var earlier = movements.FindIndex(movement => movement is CRotationMovement && movement.Target == target);
        if (earlier >= 0)
            movements.RemoveAt(earlier);
        Add(new CRotationMovement { Delay = delay }, target, [direction], speed, onDone);
    }

    /// <summary>Nobody is called back.</summary>
    public void StopAllMovement(Transform target) => movements.RemoveAll(movement => movement.Target == target);

    protected override void OnCreate() => lastUpdateTime = Time.ExactNow;

    protected override void OnFixedUpdate() => TryUpdate(Time.ExactFixedNow);

    protected override void OnUpdate() => TryUpdate(Time.ExactNow);

    protected override void OnLateUpdate() => TryUpdate(Time.ExactNow);

    private void TryUpdate(double currentTime)
    {
        deltaTime = (float)(currentTime - lastUpdateTime);
        if (deltaTime < MinUpdateDelay)
            return;

        lastUpdateTime = currentTime;
        if (movements.Count == 0)
            return;

        var step = deltaTime * timeController.TimeScale;
        for (var i = movements.Count - 1; i >= 0; i--)
        {
            // Those who were called back may have stopped others.
            if (i >= movements.Count)
                continue;

            var movement = movements[i];
            if (movement.Delay > 0)
                movement.Delay -= step;
            else if (movement.Update(step))
                movements.Remove(movement);
        }
    }

    private void Add(CMovement movement, Transform target, ReadOnlySpan<Vector3> positions, float speed, Action? onDone)
    {
        movement.Setup(target, positions, speed, onDone);
        movements.Add(movement);
    }

    private static ReadOnlySpan<Vector3> PlacesOf(ReadOnlySpan<Transform> transforms, Span<Vector3> into)
    {
        for (var i = 0; i < transforms.Length; i++)
            into[i] = transforms[i].Position;
        return into;
    }
}
