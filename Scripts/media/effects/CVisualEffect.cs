using System.Numerics;
using Engine;
using VornEngine;

namespace Client;

/// <summary>
/// Something to see on the battlefield for a while. It waits for its delay, shows until its time is over or somebody ends it,
/// fades, and goes back to its pool, all of it in game time.
/// </summary>
public class CVisualEffect : Component, IPoolable
{
    /// <summary>Seconds of game time in which it fades after its end.</summary>
    [Authored] private float returnTime;

    [Authored] private CVisualEffectPoolId poolId = null!;

    private CTimeController timeController = null!;
    private CAudioController audioController = null!;
    private ParticleSystem[] particleSystems = [];
    private bool ignoreTimeScale;
    private bool isPooled = true;
    private float currentDelay;
    private float currentEndTime;
    private float currentReturnTime;

    public float TimeScale => ignoreTimeScale ? 1 : timeController.TimeScale;

    private void Ctor(CTimeController timeController, CAudioController audioController)
    {
        this.timeController = timeController;
        this.audioController = audioController;
        particleSystems = Object.GetAllInChildren<ParticleSystem>(inactive: true);
        SetSimulationSpeed();
        Listen(timeController.OnTimescaleChange, SetSimulationSpeed);
    }

    public void OnPoolInit()
    {
    }

    public void OnGetFromPool()
    {
    }

    /// <summary>Pools also take back by themselves what is out.</summary>
    public void OnReturnToPool() => isPooled = true;

    public CVisualEffect Spawn(CVisualEffectConfig config)
    {
        isPooled = false;
        ignoreTimeScale = config.IgnoreTimeScale;
        (currentDelay, currentEndTime, currentReturnTime) = (0, config.EffectTime, 0);
        SetCrowd(1);
        SetSimulationSpeed();
        Play();
        if (config is CAudioVisualEffectConfig { Audio: var audio })
            audioController.PlayClip(audio);
        return this;
    }

    /// <summary>Hides it for some seconds of game time.</summary>
    public CVisualEffect SetDelay(float delay)
    {
        if (delay <= 0)
            return this;

        currentDelay = delay;
        foreach (var system in particleSystems)
            system.Object.SetActive(false);
        return this;
    }

    /// <summary>Several of its kind show at once, side by side.</summary>
    public void SetCrowd(int count)
    {
        foreach (var system in particleSystems)
            system.Crowd = count;
    }

    /// <summary>Moves with it from now on.</summary>
    public CVisualEffect SetParent(Transform parent)
    {
        Transform.SetParent(parent, keepWorld: false);
        Transform.LocalPosition = default;
        Transform.LocalRotation = Quaternion.Identity;
        BeginHere();
        return this;
    }

    public CVisualEffect SetParentPosition(Transform at) => SetParentPosition(at.Position, at.Rotation);

    public CVisualEffect SetParentPosition(Vector3 position, Quaternion rotation)
    {
        Transform.Position = position;
        Transform.Rotation = rotation;
        BeginHere();
        return this;
    }

    public CVisualEffect SetEndTime(float endTime)
    {
        currentEndTime = endTime;
        return this;
    }

    /// <summary>Leads its particles somewhere. Other effects stay where they are.</summary>
    public virtual CVisualEffect SetParticleTarget(Transform target) => this;

    /// <summary>One that is in its pool already has ended.</summary>
    public CVisualEffect End()
    {
        if (isPooled)
            return this;

        if (returnTime <= 0)
        {
            poolId.ReturnToPool(true);
            return this;
        }

        (currentReturnTime, currentEndTime) = (returnTime, 0);
        foreach (var system in particleSystems)
            system.Stop();
        return this;
    }

    public void SetSimulationSpeed()
    {
        foreach (var system in particleSystems)
            system.SimulationSpeed = TimeScale;
    }

    protected override void OnUpdate()
    {
        if (isPooled)
            return;

        var step = Time.Delta * TimeScale;
        if (currentDelay > 0)
        {
            if ((currentDelay -= step) <= 0)
                Play();
        }
        else if (currentEndTime > 0)
        {
            if ((currentEndTime -= step) <= 0)
                End();
        }
        else if (currentReturnTime > 0 && (currentReturnTime -= step) <= 0)
        {
            poolId.ReturnToPool(true);
        }
    }

    /// <summary>Else particles would trail from where the effect was last.</summary>
    private void BeginHere()
    {
        foreach (var system in particleSystems)
            if (system.IsPlaying)
                system.Play(children: false);
    }

    private void Play()
    {
        foreach (var system in particleSystems)
        {
            system.Object.SetActive(true);
            system.Play();
        }
    }
}
