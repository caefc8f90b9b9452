using System.Numerics;
using Engine;

namespace Client;

/// <summary>Where the fight camera stands, seen from the party's station.</summary>
public sealed class CCameraPositioning(Transform reference, Transform cameraPoint)
{
    public Vector3 CameraAngle { get; } = cameraPoint.Forward;
    public Vector3 PositionOffset { get; } = cameraPoint.Position - reference.Position;
}
