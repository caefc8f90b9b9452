namespace Client;

public sealed partial class CRoundController
{
    /// <summary>A turn that only the forecast sees.</summary>
    private sealed class CFakeAgentTurn(CGameAgent agent) : IHaveTurn
    {
        public CGameAgent Agent { get; } = agent;
        /// <summary>
        /// Copied, so that the forecast can count down without moving the real turn meter.
        /// </summary>
        public float CycleCount { get; set; } = agent.TurnController.CycleCount;
        public int LastTurnCount { get; set; } = agent.LastTurnCount;

        public bool CanHaveTurn => Agent.CanHaveTurn;
        public float RemainingCycleCount => CycleCount;

        public void ResetCycle()
        {
            // With 0 it loses ties against those who have waited longer. At a speed of 100 the
            // next turn is 10,000 / 100 = 100 cycles away.
            LastTurnCount = 0;
            CycleCount = TurnMeterMax / Agent.SpeedController.Speed;
        }
    }

    private sealed class CAgentTurnStart(CRoundController roundController) : IRoundElement
    {
        public bool DoUpdate()
        {
            // Read when the step runs, not when it was queued.
            var agent = roundController.CurrentAgent;
            agent.StartTurn();

            // Wounds may have killed somebody by now.
            if (agent.TurnController.SkipTurn || agent.HpController.IsDead || roundController.IsPlayerDead() || roundController.IsEnemyDead())
                roundController.TryWaitStun();
            else
                roundController.AwaitAgentAction();
            return true;
        }
    }

    private sealed class CAwaitActionSelection(CGameAgent agent, CRoundInfo roundInfo, IPlayersHand playersHand) : IRoundElement
    {
        private bool playerSetup = true;

        /// <summary>The player may let the game take over while it waits for him.</summary>
        private bool IsPlayersChoice => agent.DataController.IsPlayer && !playersHand.AutoPlay;

        public bool DoUpdate()
        {
            // Whoever has won another turn with the last blow has nobody left for it.
            if (IsDead(roundInfo.PlayerGroup) || IsDead(roundInfo.EnemyGroup))
                return true;

            if (playerSetup && IsPlayersChoice)
                playersHand.SetCurrentAgent(agent);
            playerSetup = false;

            // The steps of the chosen skill are in the queue.
            if (IsPlayersChoice)
                return roundInfo.RoundQueue.Count > 0;

            // Also reached in the middle of waiting, since AutoPlay is read anew on each update.
            // Only the party's heroes follow the preferred target.
            CAiController.ControllUnit(agent, agent.DataController.IsPlayer ? playersHand.PrefferedTarget : null);
            return true;
        }
    }

    private sealed class CAwaitStun(CGameAgent agent, IPlayersHand playersHand, CTimeController timeController) : IRoundElement
    {
        private bool playerSetup = true;
        private float waitTime;

        public bool DoUpdate()
        {
            if (playerSetup)
            {
                // The first update only shows the hero; time counts from the second. With frames
                // of 0.25 seconds the fifth update ends the step.
                playersHand.SetCurrentAgent(agent);
                playerSetup = false;
                return false;
            }

            waitTime += timeController.DeltaTime;
            if (waitTime < StunWaitTime)
                return false;

            playersHand.SetCurrentAgent(null);
            return true;
        }
    }
}
