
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
        position.CurrentAgent?.DissolveTeleportToPosition(agent.CombatPosition!);
        RotateToTarget(agent, position);
        SwitchPosition(agent, position);
        RotateForward(agent);
        EndSkill();
    }

    private void SwitchPosition(CGameAgent agent, CCombatPosition position) => Enqueue(new CActionCallbackAwaiter(1, () => agent.SetPosition(position, setNewOriginal: false))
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
    private void RotateTargets(CGameAgent first, CGameAgent second) => Enqueue(new CActionCallbackAwaiter(2, null)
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
        var waypoint = own.GetSwapWith(other.CombatPosition!)?.GetWaypoint(own) ?? other.CombatPosition!.CharacterPosition;
        agent.RotateTo(waypoint.Position - agent.Transform.Position, done);
    }

    private void SwitchPositions(CGameAgent first, CGameAgent second)
    {
        Enqueue(new CActionCallbackAwaiter(2, Swap)
        {
            Preparation = done =>
            {
                first.SwitchPosition(second.CombatPosition!, done);
                second.SwitchPosition(first.CombatPosition!, done);
            },
        });

        void Swap()
        {
            var (place, other) = (first.CombatPosition!, second.CombatPosition!);
            first.SetPosition(other, setNewOriginal: false);
            second.SetPosition(place, setNewOriginal: false);
        }
    }

    private void RotateForwards(CGameAgent first, CGameAgent second)
    {
        Enqueue(new CActionCallbackAwaiter(2, Rest)
        {
            Preparation = done =>
            {
                first.RotateForward(done);
                second.RotateForward(done);
            },
        });

        void Rest()
        {
            first.Idle();
            second.Idle();
        }
    }

    /// <summary>Waits until all who were sent off have called back.</summary>
    private sealed class CActionCallbackAwaiter(int expectedCount, Action? onDone) : IRoundElement
    {
        private int currentCount;
        private bool prepared;

        /// <summary>Sends them off, each with the callback that it gets.</summary>
        public required Action<Action> Preparation { get; init; }

        public bool DoUpdate()
        {
            if (!prepared)
            {
                prepared = true;
                Preparation(() => currentCount++);
            }
            if (currentCount != expectedCount)
                return false;

            onDone?.Invoke();
            return true;
        }
    }
}
