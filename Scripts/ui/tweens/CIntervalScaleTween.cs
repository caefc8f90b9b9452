/*
 * Builds one endless sequence out of a scale pulse and a rest. Tween remembers the target's scale
 * before it sets the start scale, and Stop kills the sequence without touching the scale. Reset
 * writes the remembered scale back, so it needs an earlier Tween.
 */
using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>Lets something pulse, rest and pulse again until it is stopped.</summary>
public sealed class CIntervalScaleTween : SimpleTween
{
    private Vector3 originalLocalScale;
    private Sequence? sequence;

    [Authored] private Vector3 startScale = Vector3.One;
    [Authored] private Vector3 endScale = Vector3.One;
    [Authored] private Ease ease = Ease.Linear;

    /// <summary>Pulses before each rest.</summary>
    [Authored] private int repeatCount = 2;

    [Authored] private bool pingPong = true;

    /// <summary>The rest in seconds.</summary>
    [Authored] private float interval = 2;

    /// <summary>Otherwise it begins with a rest.</summary>
    [Authored] private bool pulseOnStart = true;

    public override void Tween(Action? onComplete)
    {
        base.Tween(onComplete);
        originalLocalScale = Target.Transform.LocalScale;
        Target.Transform.LocalScale = startScale;

        // With pingPong each pulse takes two loops, out and back: a repeatCount of 2 gives 4
        // loops. Without it 2 loops run, each from the start scale again.
        var pulse = Tweens.Scale(Target.Transform, endScale, TimeSeconds).Ease(ease).Loops((pingPong ? 2 : 1) * repeatCount, pingPong ? Loop.Yoyo : Loop.Restart);
        // The sequence repeats without end, so the callback hangs on the pulse inside it.
        if (onComplete != null)
            pulse.OnComplete(onComplete);

        sequence = Tweens.Sequence().Append(pulse);
        if (pulseOnStart)
            sequence.AppendInterval(interval);
        else
            sequence.PrependInterval(interval);
        sequence.For(Target.Transform).Loops(-1);
        if (IgnoreTimescale)
            sequence.Unscaled();
    }

    public override void Stop()
    {
        base.Stop();
        sequence?.Kill();
        sequence = null;
    }

    public override void Reset() => Target.Transform.LocalScale = originalLocalScale;
}
