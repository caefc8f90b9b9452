/*
 * Hooks HealAgent to the turn start of each fighter whom CAuraSkill reports as reached, and
 * unhooks it when the fighter drops out.
 */
namespace Client;

/// <summary>Heals those whom it reaches at the start of their turns.</summary>
public sealed class CHealingAuraSkill(CHealingAuraSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CAuraSkill(skillConfig, owner, level, fightProvider)
{
    protected override CVisualEffectConfig? AuraVisual => skillConfig.AuraVisualConfig;

    protected override void OnAgentApplied(CGameAgent agent) => agent.TurnController.OnTurnStart.AddListener(HealAgent);

    /// <summary>
    /// Has to mirror OnAgentApplied, or fighters would still be healed after leaving the aura.
    /// </summary>
    protected override void OnAgentRemoved(CGameAgent agent) => agent.TurnController.OnTurnStart.RemoveListener(HealAgent);

    private void HealAgent(CGameAgent agent) => agent.HpController.Heal(new CHealInfo(Owner, agent, skillConfig.HealingPower));
}
