using System.Numerics;
using Engine;
using Vector = Engine.Vector;

namespace Client;

/// <summary>Something that is on its way.</summary>
internal abstract class CMovement
{
    protected Action? onDone;
    protected float speed;

    public Transform Target { get; private set; } = null!;

    /// <summary>Seconds of game time before it sets off.</summary>
    public float Delay { get; set; }

    public virtual void Setup(Transform target, ReadOnlySpan<Vector3> points, float speed, Action? onDone)
    {
        Target = target;
        this.speed = speed;
        this.onDone = onDone;
    }

    /// <summary>True once it has ended.</summary>
    public abstract bool Update(float deltaTime);

    protected void FaceTo(Vector3 point)
    {
        var direction = Vector.Normalized(point - Target.Position);
        if (direction != Vector3.Zero)
            Target.Rotation = Rotations.Look(direction);
    }
}
