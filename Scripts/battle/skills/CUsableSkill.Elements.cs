using System.Numerics;

namespace Client;

public abstract partial class CUsableSkill
{
    /// <summary>A way that a fighter has to go before the turn goes on. The dead hold nobody up.</summary>
    private abstract class CMotion(CGameAgent agent) : IRoundElement
    {
        private bool isRunning;
        private bool isDone;

        protected CGameAgent Agent => agent;

        public bool DoUpdate()
        {
            if (agent.HpController.IsDead)
            {
                Fall();
                return true;
            }
            if (!isRunning)
            {
                isRunning = true;
                Start(() => isDone = true);
            }
            return isDone;
        }

        protected abstract void Start(Action onDone);

        /// <summary>The fighter has died on the way, or before it.</summary>
        protected virtual void Fall()
        {
        }
    }

    private sealed class CRunToTarget(CGameAgent agent, CCombatPosition runPosition) : CMotion(agent)
    {
        protected override void Start(Action onDone) => Agent.RunToPosition(runPosition, onDone);
    }

    private sealed class CRunBack(CGameAgent agent, CCombatPosition runPosition) : CMotion(agent)
    {
        protected override void Start(Action onDone) => Agent.ReturnFromPosition(runPosition, onDone);

        /// <summary>Nobody lies among the enemies, where a revived one would stand.</summary>
        protected override void Fall() => Agent.DissolveTeleportToPosition(Agent.CombatPosition!);
    }

    private sealed class CRotate(CGameAgent agent, Vector3 direction) : CMotion(agent)
    {
        protected override void Start(Action onDone) => Agent.RotateTo(direction, onDone);
    }
}
