using System.Text;
using ServerData;

namespace Client;

/// <summary>Brings back one of the fallen, or all of them.</summary>
public sealed class CReviveSkill(CReviveSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CTypedUsableSkill<CReviveSkillConfig, ServerData.CReviveSkillConfig>(skillConfig, owner, level, fightProvider)
{
    public override IGameTargetable? GetBestTarget(StringBuilder sb)
    {
        var targets = GetValidTargets(forceUse: false);
        if (targets.Length == 0)
        {
            sb.Append("No valid target.");
            return null;
        }

        sb.Append("Targets:");
        return CTargetChoice.Strongest(targets.Cast<CGameAgent>(), sb);
    }

    protected override void OnUseTick()
    {
        if (TypedConfig.HasMoreTargets)
        {
            foreach (var agent in FightProvider.RoundInfo.GetAllyGroup(AgentTarget!))
            {
                if (agent is { HpController.IsDead: true })
                    AddAgentTarget(agent);
            }
        }
        else
        {
            AddAgentTarget(AgentTarget!);
        }
        base.OnUseTick();
    }

    protected override void ResolveSkill(CGameAgent target)
    {
        var info = new CReviveInfo(Owner, target);
        TriggerModification(EModificationTrigger.Target, info);
        if (info.Ignored)
            return;

        Revive(info);
        TriggerModification(EModificationTrigger.AfterTarget, info);
    }
}
