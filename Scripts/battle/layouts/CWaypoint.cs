using System.Numerics;
using Engine;

namespace Client;

/// <summary>A point in the scene where somebody stands, passes or strikes.</summary>
public class CWaypoint : Component
{
    public Vector3 Position => Transform.Position;
    public Quaternion Rotation => Transform.Rotation;
}
