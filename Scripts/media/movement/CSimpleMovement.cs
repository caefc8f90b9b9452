using System.Numerics;
using Engine;
using Vector = Engine.Vector;

namespace Client;

/// <summary>Goes straight from point to point. It rests on each of them until the next step.</summary>
internal sealed class CSimpleMovement : CMovement
{
    /// <summary>Square units; nearer than this is there.</summary>
    private const float PrecisionThreshhold = 0.0001f;

    private Vector3[] waypoints = [];

    /// <summary>The point that it approaches.</summary>
    private int waypointPointer;

    /// <summary>Looks where it goes.</summary>
    public bool Rotate { get; init; }

    public override void Setup(Transform target, ReadOnlySpan<Vector3> points, float speed, Action? onDone)
    {
        base.Setup(target, points, speed, onDone);
        waypoints = points.ToArray();
        target.Position = waypoints[0];
        waypointPointer = 1;
        FaceNextPoint();
    }

    public override bool Update(float deltaTime)
    {
        if (waypointPointer >= waypoints.Length)
            return true;

        var way = waypoints[waypointPointer] - Target.Position;
        var step = speed * deltaTime;
        if (way.LengthSquared() - step * step > PrecisionThreshhold)
        {
            Target.Position += Vector.Normalized(way) * step;
            return false;
        }

        Target.Position = waypoints[waypointPointer++];
        if (waypointPointer < waypoints.Length)
        {
            FaceNextPoint();
            return false;
        }
        onDone?.Invoke();
        return true;
    }

    private void FaceNextPoint()
    {
        if (Rotate && waypointPointer < waypoints.Length)
            FaceTo(waypoints[waypointPointer]);
    }
}
