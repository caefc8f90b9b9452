
/*
 * Queues the steps that bring one fighter to a place or let two living ones swap. Subclasses call
 * MoveAgentToPosition, which queues turning, moving and turning forward in this order and then
 * calls EndSkill. The steps built here are CActionCallbackAwaiter objects: each starts its work on
 * its first update, waits for one callback per fighter and then runs its closing action.
 * SetPosition belongs to that closing action, so a place changes hands only after the movement.
 */
namespace Client;

/// <summary>Brings fighters from place to place within their formation.</summary>
public abstract class CMoveSkill<TConfig, TServerConfig>(TConfig config, CGameAgent owner, int level, CFightProvider fightProvider)
    : CTypedUsableSkill<TConfig, TServerConfig>(config, owner, level, fightProvider)
    where TConfig : CUsableSkillConfig<TServerConfig>
    where TServerConfig : ServerData.CSkillConfig
{
    /// <summary>Two living fighters change places.</summary>
    protected void MoveAgentToPosition(CGameAgent agent, CCombatPosition position)
    {
        if (position.CurrentAgent is { HpController.IsDead: false } occupant)
            SwitchPosition(agent, occupant);
        else
            MoveToPosition(agent, position);
    }

    private void MoveToPosition(CGameAgent agent, CCombatPosition position)
    {
        Enqueue(new CActionCallbackAwaiter(null, agent)
        {
            Preparation = done =>
            {
                // Only a dead occupant can be here, and it goes to the place that the agent is
                // about to leave. This step must therefore come before SetPosition. Calling done
                // at once keeps the queue from waiting for the dissolve.
                position.CurrentAgent?.DissolveTeleportToPosition(agent.CombatPosition!);
                done();
            },
        });
        RotateToTarget(agent, position);
        SwitchPosition(agent, position);
        RotateForward(agent);
        EndSkill();
    }

    /// <summary>
    /// Leaves the original place as it is, since CIntentionalMoveSkill compares places with it when
    /// it looks for a way back.
    /// </summary>
    private void SwitchPosition(CGameAgent agent, CCombatPosition position) => Enqueue(new CActionCallbackAwaiter(() => agent.SetPosition(position, setNewOriginal: false), agent)
    {
        Preparation = arrived => agent.SwitchPosition(position, arrived),
    });

    private void SwitchPosition(CGameAgent first, CGameAgent second)
    {
        RotateTargets(first, second);
        SwitchPositions(first, second);
        RotateForwards(first, second);
        EndSkill();
    }

    /// <summary>Each looks to where it passes the other.</summary>
    private void RotateTargets(CGameAgent first, CGameAgent second) => Enqueue(new CActionCallbackAwaiter(null, first, second)
    {
        Preparation = done =>
        {
            RotateToWaypoint(first, second, done);
            RotateToWaypoint(second, first, done);
        },
    });

    private static void RotateToWaypoint(CGameAgent agent, CGameAgent other, Action done)
    {
        var own = agent.CombatPosition!;
        // Without a swap between the two places, or a waypoint in it, the fighter looks straight
        // at the other's place.
        var waypoint = own.GetSwapWith(other.CombatPosition!)?.GetWaypoint(own) ?? other.CombatPosition!.CharacterPosition;
        agent.RotateTo(waypoint.Position - agent.Transform.Position, done);
    }

    private void SwitchPositions(CGameAgent first, CGameAgent second)
    {
        Enqueue(new CActionCallbackAwaiter(Swap, first, second)
        {
            Preparation = done =>
            {
                first.SwitchPosition(second.CombatPosition!, done);
                second.SwitchPosition(first.CombatPosition!, done);
            },
        });

        void Swap()
        {
            // Both places are read before either is set. Otherwise, with first on A and second on
            // B, first would be on B by the time its old place is asked for, and second would stay
            // on B too.
            var (place, other) = (first.CombatPosition!, second.CombatPosition!);
            first.SetPosition(other, setNewOriginal: false);
            second.SetPosition(place, setNewOriginal: false);
        }
    }

    private void RotateForwards(CGameAgent first, CGameAgent second)
    {
        Enqueue(new CActionCallbackAwaiter(Rest, first, second)
        {
            Preparation = done =>
            {
                first.RotateForward(done);
                second.RotateForward(done);
            },
        });

        // Runs after both have turned, so neither rests while the other is still turning.
        void Rest()
        {
            first.Idle();
            second.Idle();
        }
    }

    /// <summary>
    /// Waits until all who were sent off have called back. The dead go nowhere: wounds can kill somebody whom a buff has just
    /// driven to another place.
    /// </summary>
    private sealed class CActionCallbackAwaiter(Action? onDone, params CGameAgent[] agents) : IRoundElement
    {
        private int currentCount;
        private bool prepared;

        /// <summary>Sends them off, each with the callback that it gets.</summary>
        public required Action<Action> Preparation { get; init; }

        public bool DoUpdate()
        {
            // Checked on each update, also after the start. One death ends the step for both and
            // skips onDone, so a broken swap sets neither place.
            if (Array.Exists(agents, agent => agent.HpController.IsDead))
                return true;

            if (!prepared)
            {
                prepared = true;
                // Preparation must lead to exactly one callback per fighter. With two fighters, a
                // single call leaves the count at 1 and the step goes on waiting. Callbacks that
                // come at once let the step end in this same update.
                Preparation(() => currentCount++);
            }
            if (currentCount != agents.Length)
                return false;

            onDone?.Invoke();
            return true;
        }
    }
}
