/*
 * Moves the targeted enemy to a random neighbouring place by way of the steps that CMoveSkill
 * queues. OnUse plays the animation, and OnUseTick then picks the place, or ends the skill at once
 * if there is none.
 */
using System.Text;
using VornEngine;

namespace Client;

/// <summary>Pushes an enemy to some other place of its formation.</summary>
public sealed class CForcedMoveSkill(CForcedMoveSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CMoveSkill<CForcedMoveSkillConfig, ServerData.CForcedMoveSkillConfig>(skillConfig, owner, level, fightProvider)
{
    /// <summary>It ends when the enemy has arrived.</summary>
    protected override bool AutoEnd => false;

    public override bool TryUseOnBest(StringBuilder sb) => TryFinishRound("Last target", sb) ?? base.TryUseOnBest(sb);

    protected override IGameTargetable? ChooseBest(IGameTargetable[] targets, StringBuilder sb)
    {
        sb.Append("Targets that can move:");
        return CTargetChoice.Strongest(targets.Cast<CGameAgent>().Where(agent => !agent.SkillController.CannotMove), sb);
    }

    protected override void OnUse()
    {
        // Ticked starts false because the push comes only with OnUseTick. Resolved starts true
        // because both ResolveSkill overrides are empty.
        Ticked = false;
        Resolved = true;
        UseAnimation();
    }

    protected override void OnUseTick()
    {
        // Asked here as well as in ChooseBest, which only rates targets.
        var places = AgentTarget!.SkillController.CannotMove ? [] : GetFreePlaces(AgentTarget);
        if (places.Length == 0)
            EndSkill();
        else
            MoveAgentToPosition(AgentTarget, places[SharedRandom.Range(0, places.Length)]);
        InterruptUse = true;
        base.OnUseTick();
    }

    protected override void ResolveSkill()
    {
    }

    protected override void ResolveSkill(CGameAgent target)
    {
    }

    protected override void OnEnd()
    {
        base.OnEnd();
        AgentTarget!.Idle();
        InterruptUse = false;
    }

    /// <summary>
    /// An occupied place counts as free if its occupant can move: a living one changes places with
    /// the target.
    /// </summary>
    private static CCombatPosition[] GetFreePlaces(CGameAgent agent) =>
        Array.FindAll(agent.CombatPosition!.AdjacentPositions, position => position.CurrentAgent is not { SkillController.CannotMove: true });
}
