/*
 * Sets the object's local rotation to startRotation at once, then lets the base's Play drive it
 * towards endRotation, and keeps the earlier rotation for Reset.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Turns its object from one rotation to another.</summary>
public sealed class CRotateTween : CRepeatedTween
{
    private Quaternion originalLocalRotation;

    /// <summary>In degrees.</summary>
    [Authored] private Vector3 startRotation;

    /// <inheritdoc cref="startRotation"/>
    [Authored] private Vector3 endRotation;

    public override void Tween(Action? onComplete)
    {
        base.Tween(onComplete);
        // Read before startRotation replaces it; CTweener has already reset a paused run through
        // EndPaused.
        originalLocalRotation = Target.Transform.LocalRotation;
        Target.Transform.LocalRotation = Rotations.Euler(startRotation);
        Play(Tweens.Rotate(Target.Transform, endRotation, TimeSeconds), repeatCount, pingPong);
    }

    public override void Reset() => Target.Transform.LocalRotation = originalLocalRotation;
}
