/*
 * Moves an object between two offsets from the local position it has when Tween starts, and Reset
 * returns it there.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Moves its object about the place where it is.</summary>
public sealed class CMoveTween : CRepeatedTween
{
    private Vector3 originalLocalPosition;

    [Authored] private Vector3 startPositionOffset;
    [Authored] private Vector3 endPositionOffset;
    [Authored] private Ease ease = Ease.Linear;

    public override void Tween(Action? onComplete)
    {
        base.Tween(onComplete);
        originalLocalPosition = Target.Transform.LocalPosition;
        Target.Transform.LocalPosition = originalLocalPosition + startPositionOffset;
        // The end counts from the recorded place, not the shifted one: at x = 10 with offsets -5
        // and 5 it runs from 5 to 15.
        Play(Tweens.MoveLocal(Target.Transform, originalLocalPosition + endPositionOffset, TimeSeconds).Ease(ease), repeatCount, pingPong);
    }

    public override void Reset() => Target.Transform.LocalPosition = originalLocalPosition;
}
