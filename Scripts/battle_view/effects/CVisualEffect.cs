/*
 * Takes a pooled effect through delay, play, fade and return. Spawn resets the times, so SetDelay
 * and SetEndTime have to come after it or their values are overwritten. OnUpdate counts down one
 * phase at a time, and End leads to the fade or, without one, straight to the pool.
 */
using System.Numerics;
using Engine;

namespace Client;

/// <summary>Something to see on the battlefield for a while.</summary>
public class CVisualEffect : Component
{
    /// <summary>Seconds of game time in which it fades after its end.</summary>
    [Authored] private float returnTime;

    [Authored] private CVisualEffectPoolId poolId = null!;

    private CTimeController timeController = null!;
    private bool ignoreTimeScale;
    /// <summary>
    /// True until Spawn, so that End does nothing to an object that has not been spawned yet.
    /// </summary>
    private bool isPooled = true;
    private float currentDelay;
    private float currentEndTime;
    private float currentReturnTime;

    public float TimeScale => ignoreTimeScale ? 1 : timeController.TimeScale;

    private void Ctor(CTimeController timeController) => this.timeController = timeController;

    public CVisualEffect Spawn(CVisualEffectConfig config)
    {
        isPooled = false;
        ignoreTimeScale = config.IgnoreTimeScale;
        (currentDelay, currentEndTime, currentReturnTime) = (0, config.EffectTime, 0);
        return this;
    }

    public CVisualEffect SetDelay(float delay)
    {
        currentDelay = delay;
        return this;
    }

    /// <summary>Moves with it from now on.</summary>
    public CVisualEffect SetParent(Transform parent)
    {
        Transform.SetParent(parent, keepWorld: false);
        Transform.LocalPosition = default;
        Transform.LocalRotation = Quaternion.Identity;
        return this;
    }

    /// <summary>
    /// Copies the place once. Unlike after SetParent, the effect does not follow it afterwards.
    /// </summary>
    public CVisualEffect SetParentPosition(Transform at) => SetParentPosition(at.Position, at.Rotation);

    public CVisualEffect SetParentPosition(Vector3 position, Quaternion rotation)
    {
        Transform.Position = position;
        Transform.Rotation = rotation;
        return this;
    }

    public CVisualEffect SetEndTime(float endTime)
    {
        currentEndTime = endTime;
        return this;
    }

    /// <summary>Aims a beam. Other effects have no aim.</summary>
    public virtual CVisualEffect SetParticleTarget(Transform target) => this;

    /// <summary>One that is in its pool already has ended.</summary>
    public CVisualEffect End()
    {
        if (isPooled)
            return this;

        // Setting the end time to 0 is what lets OnUpdate reach its last branch, which counts down
        // the fade.
        if (returnTime > 0)
            (currentReturnTime, currentEndTime) = (returnTime, 0);
        else
            ReturnToPool();
        return this;
    }

    protected override void OnUpdate()
    {
        var step = Time.Delta * TimeScale;
        // With a delay of 0.5, an EffectTime of 2 and a returnTime of 1, the effect is back in its
        // pool after about 3.5 seconds at scale 1. If the end time is 0 from the start, nothing is
        // counted down after the delay and the effect stays until End is called.
        if (currentDelay > 0)
            currentDelay -= step;
        else if (currentEndTime > 0 && (currentEndTime -= step) <= 0)
            End();
        else if (currentEndTime <= 0 && currentReturnTime > 0 && (currentReturnTime -= step) <= 0)
            ReturnToPool();
    }

    private void ReturnToPool()
    {
        isPooled = true;
        poolId.ReturnToPool(true);
    }
}
