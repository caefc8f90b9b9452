using System.Numerics;

namespace ContentBuilder;

/// <summary>What a pose does to one bone. All zero leaves it as it was sculpted.</summary>
internal struct JointPose
{
    /// <summary>Way from the usual place; for hands and feet in lengths of their limb.</summary>
    public Vector3 Move;

    /// <summary>Pitch, yaw and roll in degrees; hands and feet are turned in the world, not with the body.</summary>
    public Vector3 Turn;

    /// <summary>Hands only: place seen from the shoulder, in arm lengths.</summary>
    public Vector3 Reach;

    /// <summary>Hands only: 1 follows the forearm, as an empty hand does.</summary>
    public float Limp;

    /// <summary>Hands only: 1 grips what the other hand holds.</summary>
    public float Grip;

    /// <summary>Where along the held thing, in figure heights above the other hand.</summary>
    public float GripAt;

    /// <summary>Growth of everything on this bone: 0.1 is a tenth larger.</summary>
    public float Swell;

    public static JointPose Lerp(in JointPose a, in JointPose b, float t) => new()
    {
        Move = Vector3.Lerp(a.Move, b.Move, t),
        Turn = Vector3.Lerp(a.Turn, b.Turn, t),
        Reach = Vector3.Lerp(a.Reach, b.Reach, t),
        Limp = float.Lerp(a.Limp, b.Limp, t),
        Grip = float.Lerp(a.Grip, b.Grip, t),
        GripAt = float.Lerp(a.GripAt, b.GripAt, t),
        Swell = float.Lerp(a.Swell, b.Swell, t),
    };
}
