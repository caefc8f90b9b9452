using System.Numerics;
using Engine;

namespace VornEngine;

/// <summary>
/// A small picture that pops out of a point, waits a moment and flies to something on the screen. Its module makes it, moves
/// it and uses it again.
/// </summary>
public sealed class CUiSheetParticle : Component
{
    private const float NotForced = -1;
    private const float SmallestAlphaStep = 0.01f;
    private const float NoiseRange = 1000;

    private Transform? targetObject;
    private Vector3 start, stayPos, lastKnownTargetPos;
    private float startTime, popDuration, stayDuration, moveDuration;
    private float initialRotation, popTargetRotation;
    private float moveSpeedMod = 1;
    private float forcedBlendOutDuration = NotForced, forcedBlendOutStartTime;
    private float noiseStart;
    private int frameOffset;
    private Vector3 currentMoveDir, targetMoveDir;
    private SPhase pop, move;

    [Authored] private CUiSheetImage image = null!;

    // In seconds, units and degrees.
    [Authored] private RangedFloat popDurationMinMax = new(0.2f, 0.2f);
    [Authored] private RangedFloat stayTimeMinMax;
    [Authored] private RangedFloat moveDurationMinMax = new(0.5f, 0.5f);
    [Authored] private RangedFloat stayDistanceMinMax;
    [Authored] private RangedFloat initialRotationMinMax;
    [Authored] private RangedFloat popTargetRotationMinMax;

    /// <summary>Each flight takes one of them.</summary>
    [Authored] private SPhase[] popPhases = [];

    /// <inheritdoc cref="popPhases"/>
    [Authored] private SPhase[] movePhases = [];

    /// <summary>How far the picture wobbles, in units. 0 keeps it still.</summary>
    [Authored] private float perlinMagnitude;

    [Authored] private float perlinSpeed = 1;

    /// <summary>Frames a second, for sprites that are strips.</summary>
    [Authored] private float fps = 30;

    /// <summary>Plays the strip; otherwise its first frame stays.</summary>
    [Authored] private bool updateUvs = true;

    /// <summary>Turns the picture's upper side to where it flies.</summary>
    [Authored] private bool useLookat;

    /// <summary>How quickly it turns: the part of the way in a second.</summary>
    [Authored] private float lerpSpeed = 0.01f;

    public void SetActive(bool isActive) => Object.SetActive(isActive);

    public void SetMoveSpeedMod(float mod) => moveSpeedMod = mod;

    public void SetSprite(Sprite? pSprite, bool pSetNativeSize)
    {
        image.Sprite = pSprite;
        if (pSetNativeSize)
            image.SetNativeSize();
    }

    /// <summary>Lets it vanish within so many seconds.</summary>
    public void SetForceBlendOutTime(float duration, float currentTime) => (forcedBlendOutDuration, forcedBlendOutStartTime) = (duration, currentTime);

    /// <summary>Begins a flight.</summary>
    /// <param name="pScreenSizeMod">Pixels for each unit.</param>
    public void Refresh(float pStartTime, Vector3 pStart, Transform? pTarget, float pScreenSizeMod)
    {
        startTime = pStartTime;
        start = pStart;
        targetObject = pTarget;
        lastKnownTargetPos = pStart;
        UpdateTargetPos();
        forcedBlendOutDuration = NotForced;

        popDuration = popDurationMinMax.Value * moveSpeedMod;
        stayDuration = stayTimeMinMax.Value * moveSpeedMod;
        moveDuration = moveDurationMinMax.Value * moveSpeedMod;
        var (sin, cos) = MathF.SinCos(SharedRandom.Range(0, MathF.Tau));
        stayPos = start + new Vector3(cos, sin, 0) * (stayDistanceMinMax.Value * pScreenSizeMod);
        pop = Draw(popPhases);
        move = Draw(movePhases);
        initialRotation = initialRotationMinMax.Value;
        popTargetRotation = popTargetRotationMinMax.Value;
        noiseStart = SharedRandom.Range(-NoiseRange, NoiseRange);
        frameOffset = SharedRandom.Range(0, image.Columns);
        currentMoveDir = targetMoveDir = Vector3.UnitY;

        image.Transform.LocalPosition = Vector3.Zero;
        image.Transform.LocalRotation = Quaternion.Identity;
        Transform.Position = start;
        SetAlpha(0, pStartTime);
        SetActive(true);
    }

    /// <returns>False once it has arrived or vanished.</returns>
    public bool UpdateParticle(float pCurrentTime, float pDeltaTime)
    {
        if (updateUvs)
            image.Frame = (int)MathF.Ceiling((pCurrentTime - MathF.Floor(pCurrentTime)) * fps) + frameOffset;
        var elapsed = pCurrentTime - startTime;
        var isFlying = true;
        if (elapsed < popDuration)
        {
            var p = elapsed / popDuration;
            targetMoveDir = Engine.Vector.Normalized(stayPos - start);
            Transform.Position = Vector3.Lerp(start, stayPos, pop.SpeedAt(p));
            Transform.LocalScale = new Vector3(pop.ScaleAt(p));
            Transform.LocalEuler = new Vector3(0, 0, float.Lerp(initialRotation, popTargetRotation, p));
            SetAlpha(pop.AlphaAt(p), pCurrentTime);
        }
        else if ((elapsed -= popDuration + stayDuration) < 0)
            SetAlpha(1, pCurrentTime);
        else if (elapsed < moveDuration)
        {
            UpdateTargetPos();
            targetMoveDir = Engine.Vector.Normalized(lastKnownTargetPos - stayPos);
            var p = elapsed / moveDuration;
            Transform.Position = Vector3.Lerp(stayPos, lastKnownTargetPos, move.SpeedAt(p));
            Transform.LocalScale = new Vector3(move.ScaleAt(p));
            SetAlpha(move.AlphaAt(p), pCurrentTime);
        }
        else
            isFlying = false;

        if (isFlying && forcedBlendOutDuration >= 0 && pCurrentTime > forcedBlendOutStartTime + forcedBlendOutDuration)
            isFlying = false;
        if (!isFlying)
        {
            SetActive(false);
            return false;
        }

        Wobble(pCurrentTime);
        if (useLookat)
            TurnToWay(pDeltaTime);
        return true;
    }

    private static SPhase Draw(SPhase[] phases) => phases.Length == 0 ? default : phases[SharedRandom.Range(0, phases.Length)];

    /// <summary>A target that has gone leaves its last place.</summary>
    private void UpdateTargetPos()
    {
        if (targetObject.Exists())
            lastKnownTargetPos = targetObject.GetCenter() with { Z = start.Z };
    }

    private void SetAlpha(float alpha, float currentTime)
    {
        if (forcedBlendOutDuration > 0)
            alpha = Math.Clamp((forcedBlendOutDuration + forcedBlendOutStartTime - currentTime) / forcedBlendOutDuration, 0, 1);
        if (MathF.Abs(image.Color.A - alpha) >= SmallestAlphaStep)
            image.Color = image.Color.WithAlpha(alpha);
    }

    private void TurnToWay(float deltaTime)
    {
        currentMoveDir = Vector3.Lerp(currentMoveDir, targetMoveDir, Math.Clamp(lerpSpeed * deltaTime, 0, 1));
        image.Transform.Rotation = Rotations.Euler(new Vector3(0, 0, float.RadiansToDegrees(MathF.Atan2(-currentMoveDir.X, currentMoveDir.Y))));
    }

    private void Wobble(float currentTime)
    {
        if (perlinMagnitude == 0)
            return;

        var x = (currentTime - startTime) * perlinSpeed + noiseStart;
        image.Transform.LocalPosition = new Vector3(
            Noise.Perlin(x, 0) - Noise.Perlin(noiseStart, 0), Noise.Perlin(0, x) - Noise.Perlin(0, noiseStart), 0) * perlinMagnitude;
    }

    /// <summary>A part of a flight. Its curves go from 0 to 1.</summary>
    public struct SPhase
    {
        /// <summary>How far along its way the picture is; without it, it moves evenly.</summary>
        [Authored] public Curve? speed;

        /// <summary>Without them the picture stays as it is.</summary>
        [Authored] public Curve? scale, alpha;

        internal readonly float SpeedAt(float p) => speed?.Evaluate(p) ?? p;
        internal readonly float ScaleAt(float p) => scale?.Evaluate(p) ?? 1;
        internal readonly float AlphaAt(float p) => alpha?.Evaluate(p) ?? 1;
    }
}
