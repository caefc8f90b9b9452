/*
 * Shakes a transform with Perlin noise. Shake adds an impulse and returns the Guid with which
 * StopShaker can end it early. Each late update sums the offsets of the running impulses, limits
 * the sum and adds it to the position stored at creation; with no impulses left, the object eases
 * towards that position. SumUp also drops impulses that are over, so GetCurrentShakeForce changes
 * the list as well.
 */
using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>Moves its object by the sum of all impulses that have not faded yet. It keeps its pace whatever the game's speed is.</summary>
public class CCameraShakerBase : Component
{
    private const float EaseSpeed = 10;

    [Authored] private bool shakeRotation;

    /// <summary>Degrees for each unit that it moves to the side.</summary>
    [Authored] private float rotationModificator = 100;

    [Authored] private Vector3 shakeAxsesModificator = Vector3.One;

    /// <summary>The farthest that it goes to each side.</summary>
    [Authored] private Vector3 clamp = Vector3.One;

    private readonly List<SShakeImpulse> impulses = new(25);
    private Vector3 originalPosition;

    /// <param name="pDuration">Seconds. From the middle on it fades.</param>
    public Guid Shake(float pDuration, float pShakeSpeed, float pMagnitude)
    {
        // The random start picks a different stretch of noise, so two impulses with equal settings
        // still move differently.
        var impulse = new SShakeImpulse(Guid.NewGuid(), pDuration, Time.UnscaledNow, pShakeSpeed, pMagnitude, SharedRandom.Range(-1000f, 1000f));
        impulses.Add(impulse);
        return impulse.Guid;
    }

    public void StopShaker(Guid pGuid)
    {
        if (impulses.FindLastIndex(impulse => impulse.Guid == pGuid) is >= 0 and var index)
            impulses.RemoveAt(index);
    }

    public void StopAllShakes() => impulses.Clear();

    public Vector2 GetCurrentShakeForce() => SumUp() * new Vector2(shakeAxsesModificator.X, shakeAxsesModificator.Y);

    protected override void OnCreate() => originalPosition = Transform.LocalPosition;

    protected override void OnLateUpdate()
    {
        // Must be read before SumUp drops ended impulses: the frame in which the last one ends
        // still counts as shaking, with a zero offset, and the easing starts one frame later.
        var wasShaking = impulses.Count > 0;
        var ease = Math.Clamp(Time.UnscaledDelta * EaseSpeed, 0, 1);
        var offset = Vector3.Clamp(new Vector3(SumUp(), 0), -clamp, clamp);
        var position = wasShaking ? originalPosition + offset : Vector3.Lerp(Transform.LocalPosition, originalPosition, ease);
        Transform.LocalPosition = position * shakeAxsesModificator;
        if (!shakeRotation)
            return;

        var angles = Transform.LocalEuler;
        Transform.LocalEuler = angles with { Z = CMath.LerpAngle(angles.Z, position.X * rotationModificator, ease) };
    }

    private Vector2 SumUp()
    {
        var sum = Vector2.Zero;
        // Runs backwards because RemoveAt shifts the later entries down, and those have been
        // visited already.
        for (var i = impulses.Count - 1; i >= 0; i--)
        {
            if (impulses[i].GetOffset(Time.UnscaledNow) is { } offset)
                sum += offset;
            else
                impulses.RemoveAt(i);
        }
        return sum;
    }

    private readonly record struct SShakeImpulse(Guid Guid, float duration, float startTime, float shakeSpeed, float magnitude, float randomStart)
    {
        /// <summary>None once it is over.</summary>
        public Vector2? GetOffset(float now)
        {
            var elapsed = now - startTime;
            // A duration of 0 ends here, before it would be used as a divisor.
            if (elapsed >= duration)
                return null;

            var progress = elapsed / duration;
            // Full magnitude up to progress 0.5, then a straight fall: at 0.75 the clamped part is
            // 0.5, so half is left.
            var strength = magnitude * (1 - Math.Clamp(2 * progress - 1, 0, 1));
            var x = randomStart + progress * shakeSpeed;
            return new Vector2(2 * CMath.PerlinNoise(x, 0) - 1, 2 * CMath.PerlinNoise(0, x) - 1) * strength;
        }
    }
}
