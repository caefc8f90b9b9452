using System.Text;
using ServerData;

namespace Client;

/// <summary>Puts buffs, good or bad ones, on one fighter or on a whole side.</summary>
public sealed class CApplyBuffSkill(CApplyBuffSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CTypedUsableSkill<CApplyBuffSkillConfig, CBuffSkillConfig>(skillConfig, owner, level, fightProvider)
{
    public override bool TryUseOnBest(StringBuilder sb) => TryFinishRound("Last target", sb) ?? base.TryUseOnBest(sb);

    /// <summary>The first of the buffs decides whether it is worth it.</summary>
    protected override IGameTargetable? ChooseBest(IGameTargetable[] targets, StringBuilder sb)
    {
        var buff = CGameValuesConfig.Buffs.GetBuffConfig(TypedConfig.Buffs[0].BuffId);
        var isStackable = buff.Stackable || buff.Id == EBuffId.Shield;
        var worthy = targets.Cast<CGameAgent>().Where(agent => isStackable || !agent.BuffController.HasBuff(buff.Id));
        if (!TypedConfig.UseOnTeam)
        {
            sb.Append("Targets:");
            return CTargetChoice.Strongest(worthy, sb);
        }

        sb.Append("Application is on team and ");
        if (isStackable)
        {
            sb.Append("buff/debuff is stackable");
        }
        else if (!worthy.Any())
        {
            sb.Append("all targets have one.");
            return null;
        }
        else
        {
            sb.Append("at least one target does not have target buff/debuff");
        }
        return targets[0];
    }

    protected override void OnUseTick()
    {
        AddAimedTargets();
        base.OnUseTick();
    }

    /// <summary>Each buff is an effect of its own, with all that hangs on the skill.</summary>
    protected override void ResolveSkill(CGameAgent target)
    {
        foreach (var buff in CreateBuffs(TypedConfig.Buffs))
        {
            var info = new CBuffInfo(Owner, target, buff);
            TriggerModification(EModificationTrigger.Target, info);
            if (info.Ignored)
                continue;

            ApplyBuff(info);
            TriggerModification(EModificationTrigger.AfterTarget, info);
        }
    }
}
