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
            if (!isRunning && !agent.HpController.IsDead)
            {
                isRunning = true;
                Start(() => isDone = true);
            }
            return isDone || agent.HpController.IsDead;
        }

        protected abstract void Start(Action onDone);
    }

    private sealed class CRunToTarget(CGameAgent agent, CCombatPosition runPosition) : CMotion(agent)
    {
        protected override void Start(Action onDone) => Agent.RunToPosition(runPosition, onDone);
    }

    private sealed class CRunBack(CGameAgent agent, CCombatPosition runPosition) : CMotion(agent)
    {
        protected override void Start(Action onDone) => Agent.ReturnFromPosition(runPosition, onDone);
    }

    private sealed class CRotate(CGameAgent agent, Vector3 direction) : CMotion(agent)
    {
        protected override void Start(Action onDone) => Agent.RotateTo(direction, onDone);
    }
}
