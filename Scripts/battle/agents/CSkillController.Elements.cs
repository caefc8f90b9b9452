/*
 * Steps that CSkillController puts into the round queue: TryCounter enqueues CCounter, SecondUse
 * enqueues CShowFloatingText, and each does its work in a single DoUpdate.
 */
using ServerData;
using VornEngine;

namespace Client;

public sealed partial class CSkillController
{
    private sealed class CCounter(CGameAgent ownerAgent, CGameAgent target, CFightProvider fightProvider) : IRoundElement
    {
        public bool DoUpdate()
        {
            // Checked when the step runs, not when it was enqueued, so a death or a counter in
            // between still prevents it.
            if (CanCounter() && SharedRandom.Value < CFightConfig.CounterChance)
                Counter();
            return true;
        }

        private bool CanCounter() =>
            !ownerAgent.SkillController.UsedCounter
            && !ownerAgent.HpController.IsDead
            && !ownerAgent.TurnController.SkipTurn
            && !target.HpController.IsDead
            && fightProvider.CurrentAgent.DataController.IsPlayer != ownerAgent.DataController.IsPlayer;

        /// <summary>What was still to come in this turn has to wait.</summary>
        private void Counter()
        {
            // The queue is emptied first so that whatever the attack enqueues runs before the
            // postponed steps: with A and B waiting and C added, the order becomes C, A, B.
            var queue = fightProvider.RoundInfo.RoundQueue;
            var postponed = queue.ToArray();
            queue.Clear();
            // Set before the attack, so another CCounter of this fighter does nothing until
            // OnAnyTurnEnd clears it.
            ownerAgent.SkillController.UsedCounter = true;
            ownerAgent.FloatingTextController.AddLocalizedText(EFloatingText.NeutralAffinity, "Gameplay.Counter", null);
            ownerAgent.SkillController.PrimaryAttack?.UseOnTarget(target, forceUse: false);
            foreach (var element in postponed)
                queue.Enqueue(element);
        }
    }

    private sealed class CShowFloatingText(CGameAgent ownerAgent, string textLocalization) : IRoundElement
    {
        public bool DoUpdate()
        {
            if (!ownerAgent.HpController.IsDead)
                ownerAgent.FloatingTextController.AddLocalizedText(EFloatingText.NeutralAffinity, textLocalization, null);
            return true;
        }
    }
}
