using Engine;

namespace VornEngine;

/// <summary>Plays and stops several effects as one.</summary>
public class CParticleSystem : Component
{
    [Authored] private ParticleSystem[] particleSystems = [];

    /// <summary>Takes those of its object and of all active ones below it.</summary>
    public virtual void Init() => particleSystems = Object.GetAllInChildren<ParticleSystem>();

    public void Play()
    {
        foreach (var system in particleSystems)
            system.Play(children: false);
    }

    /// <summary>Living particles finish.</summary>
    public void Stop()
    {
        foreach (var system in particleSystems)
            system.Stop(children: false);
    }
}
