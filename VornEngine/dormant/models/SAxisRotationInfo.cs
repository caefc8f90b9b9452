using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>How a model turns about one axis.</summary>
public struct SAxisRotationInfo
{
    [Authored] public EAxis MovingAxis;
    [Authored] public EControlAxis DetectionAxis;
    [Authored] public bool EnableAutorotation;

    /// <summary>Starts at full speed whenever the model appears.</summary>
    [Authored] public bool MaxImpulseWhenEnabled;

    /// <summary>Degrees for each fixed step.</summary>
    [Authored] public float AutoRotationSpeed;

    [Authored] public float MaxRotationSpeed;

    /// <summary>0 also means that a release gives no swing.</summary>
    [Authored] public float SensitivityMultiplier;

    internal readonly Vector3 GetRotation(float value)
    {
        var turn = -CMath.Clamp(value, -MaxRotationSpeed, MaxRotationSpeed);
        return MovingAxis switch
        {
            EAxis.X => new Vector3(turn, 0, 0),
            EAxis.Y => new Vector3(0, turn, 0),
            EAxis.Z => new Vector3(0, 0, turn),
            _ => Vector3.Zero,
        };
    }
}
