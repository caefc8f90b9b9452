/*
 * Heals each target in ResolveSkill, after OnUseTick has added those aimed at. ChooseBest serves
 * the automatic choice and leaves out allies whose wounds are too light.
 */
using System.Text;
using ServerData;

namespace Client;

/// <summary>Gives back health: to one ally, to the user itself or to everybody.</summary>
public sealed class CHealSkill(CHealSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CTypedUsableSkill<CHealSkillConfig, ServerData.CHealSkillConfig>(skillConfig, owner, level, fightProvider)
{
    protected override IGameTargetable? ChooseBest(IGameTargetable[] targets, StringBuilder sb)
    {
        // At least half of the healing shall be of use.
        var highestHealth = 1 - TypedConfig.HealCoef / 2;
        sb.Append("Healable targets using at least half of healing power:");
        // With a coefficient of 0.4 the limit is 1 - 0.2 = 0.8, so an ally with an HpPercent of
        // 0.85 is passed over.
        return CTargetChoice.Strongest(
            targets.Cast<CGameAgent>().Where(agent => !agent.HpController.healingBlock && agent.HpController.HpPercent <= highestHealth), sb);
    }

    protected override void OnUseTick()
    {
        AddAimedTargets();
        base.OnUseTick();
    }

    protected override void ResolveSkill(CGameAgent target)
    {
        var info = new CHealInfo(Owner, target, TypedConfig.HealCoef);
        // Runs before the healing, because an info marked as ignored gets neither the healing nor
        // AfterTarget.
        TriggerModification(EModificationTrigger.Target, info);
        if (info.Ignored)
            return;

        HealTarget(info);
        TriggerModification(EModificationTrigger.AfterTarget, info);
    }
}
