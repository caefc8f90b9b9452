/*
 * Scales an object from startScale to endScale, which replace its own scale instead of multiplying
 * it, and keeps the earlier scale for Reset.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Lets its object grow and shrink.</summary>
public sealed class CScaleTween : CRepeatedTween
{
    private Vector3 originalLocalScale;

    [Authored] private Vector3 startScale = Vector3.One;
    [Authored] private Vector3 endScale = Vector3.One;
    [Authored] private Ease ease = Ease.Linear;

    public override void Tween(Action? onComplete)
    {
        base.Tween(onComplete);
        originalLocalScale = Target.Transform.LocalScale;
        Target.Transform.LocalScale = startScale;
        // With pingPong a repeatCount of 3 becomes 6 loops, and -1 becomes -2, still endless.
        Play(Tweens.Scale(Target.Transform, endScale, TimeSeconds).Ease(ease), repeatCount, pingPong);
    }

    public override void Reset() => Target.Transform.LocalScale = originalLocalScale;
}
