/*
 * Moves a pooled object from one transform to another, reports the arrival through onDone and then
 * returns to the pool, at once or after lingering.
 */
using System.Collections;
using Engine;

namespace Client;

/// <summary>Flies to where its target is at the start.</summary>
public sealed class CProjectile : Component
{
    /// <summary>Seconds of game time for which it stays where it has hit.</summary>
    [Authored] private float returnWaitTime;

    [Authored] private CProjectilePoolId poolId = null!;

    private CTimeController timeController = null!;

    private void Ctor(CTimeController timeController) => this.timeController = timeController;

    public void Launch(CProjectileConfig config, CSimpleMovementController movementController, Transform from, Transform to, Action? onDone)
    {
        movementController.AddSimpleMovement(Transform, [from, to], config.Speed, Arrive, rotate: true);

        void Arrive()
        {
            // Called before the wait, so that the hit counts on arrival and not when the
            // projectile disappears.
            onDone?.Invoke();
            if (returnWaitTime > 0)
                Run(Linger());
            else
                poolId.ReturnToPool();
        }
    }

    private IEnumerator Linger()
    {
        // Counts in scaled time: with returnWaitTime 1 and a TimeScale of 2 it lingers for about
        // half a second.
        for (var left = returnWaitTime; left >= 0; left -= Time.Delta * timeController.TimeScale)
            yield return null;
        poolId.ReturnToPool();
    }
}
