using System.Numerics;
using Engine;

namespace Client;

/// <summary>Turns on the spot until it looks along a direction: fast at first, then ever slower.</summary>
internal sealed class CRotationMovement : CMovement
{
    /// <summary>Square distance of two unit vectors that count as one direction.</summary>
    private const float MaxRotationDiff = 0.000001f;

    private Vector3 targetDirection;
    private Quaternion targetRotation;

    public override void Setup(Transform target, ReadOnlySpan<Vector3> points, float speed, Action? onDone)
    {
        base.Setup(target, points, speed, onDone);
        targetDirection = points[0];
        targetRotation = Rotations.Look(targetDirection);
    }

    public override bool Update(float deltaTime)
    {
        Target.Rotation = Rotations.Towards(Target.Rotation, targetRotation, speed * deltaTime);
        if ((targetDirection - Target.Forward).LengthSquared() > MaxRotationDiff)
            return false;

        Target.Rotation = targetRotation;
        onDone?.Invoke();
        return true;
    }
}
