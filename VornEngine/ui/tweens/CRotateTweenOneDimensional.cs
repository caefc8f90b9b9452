using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Spins its object on and on. It stands still while the game's time does.</summary>
public sealed class CRotateTweenOneDimensional : SimpleTween
{
    private Quaternion originalLocalRotation;

    /// <summary>In degrees.</summary>
    [Authored] private Vector3 startRotation;

    /// <summary>Degrees for each turn of <see cref="SimpleTween.TimeSeconds"/>.</summary>
    [Authored] private Vector3 rotationSpeed;

    [Authored] private int repeatCount = -1;

    public override bool ResetOnEnd => false;

    public override void Tween(Action? onComplete)
    {
        base.Tween(onComplete);
        originalLocalRotation = Target.Transform.LocalRotation;
        Target.Transform.LocalRotation = Rotations.Euler(startRotation);
        tweener = Tweens.Rotate(Target.Transform, rotationSpeed, TimeSeconds, Turn.Beyond360).Relative().Ease(Ease.Linear).Loops(repeatCount).OnComplete(Complete);
    }

    public override void Reset() => Target.Transform.LocalRotation = originalLocalRotation;
}
