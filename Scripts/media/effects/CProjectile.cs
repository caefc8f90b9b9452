using Engine;
using VornEngine;

namespace Client;

/// <summary>Flies to where its target is at the start.</summary>
public sealed class CProjectile : Component, IPoolable
{
    /// <summary>Seconds of game time for which it stays where it has hit.</summary>
    [Authored] private float returnWaitTime;

    [Authored] private CProjectilePoolId poolId = null!;

    private CTimeController timeController = null!;
    private ParticleSystem[] particleSystems = [];

    /// <summary>Until it goes back to its pool; none while it flies.</summary>
    private float? waitTime;

    private void Ctor(CTimeController timeController)
    {
        this.timeController = timeController;
        Listen(timeController.OnTimescaleChange, SetSimulationSpeed);
    }

    public void OnPoolInit() => particleSystems = Object.GetAllInChildren<ParticleSystem>(inactive: true);

    public void OnGetFromPool()
    {
        waitTime = null;
        SetSimulationSpeed();
    }

    public void OnReturnToPool() => waitTime = null;

    public void Launch(CProjectileConfig config, CSimpleMovementController movementController, Transform from, Transform to, Action? onDone)
    {
        movementController.AddSimpleMovement(Transform, [from, to], config.Speed, Arrive, rotate: true);
        // It was still where it hit last time, and must not leave a trace from there.
        foreach (var system in particleSystems)
            system.Play(children: false);

        void Arrive()
        {
            onDone?.Invoke();
            if (returnWaitTime <= 0)
            {
                poolId.ReturnToPool();
                return;
            }

            waitTime = returnWaitTime;
            foreach (var system in particleSystems)
                system.Stop(children: false);
        }
    }

    protected override void OnUpdate()
    {
        if (waitTime is not { } left)
            return;

        waitTime = left -= timeController.DeltaTime;
        if (left < 0)
            poolId.ReturnToPool();
    }

    private void SetSimulationSpeed()
    {
        foreach (var system in particleSystems)
            system.SimulationSpeed = timeController.TimeScale;
    }
}
