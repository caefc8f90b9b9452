using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>The bounds within which the flight of a floating text is drawn.</summary>
public sealed class CAnimDataSetup
{
    /// <summary>Degrees from straight up.</summary>
    [Authored] public RangedFloat angle = new(-45, 45);

    /// <summary>Less than 0 brings it down again.</summary>
    [Authored] public RangedFloat acceleration = new(-10, -8);

    /// <summary>Seconds.</summary>
    [Authored] public RangedFloat animLenght = new(0.5f, 1);

    [Authored] public RangedFloat initialVelocityMod = new(1.8f, 3);

    /// <summary>Kept with the flight, which does not use it.</summary>
    [Authored] public RangedFloat animForce = new(100, 120);

    public SAnimData Draw()
    {
        var (sin, cos) = MathF.SinCos(angle.Value * MathF.PI / 180);
        return new SAnimData(new Vector3(-sin, cos, 0) * initialVelocityMod.Value, acceleration.Value, animLenght.Value, animForce.Value);
    }
}

/// <summary>How one floating text flies, in hundreds of pixels.</summary>
public readonly record struct SAnimData(Vector3 velocity, float acceleration, float animLenght, float force);
