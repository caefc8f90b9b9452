/*
 * Revives the dead: they are gathered at the use tick, and each one is resolved through an info
 * that the skill's tree can change or cancel.
 */
using System.Text;
using ServerData;

namespace Client;

/// <summary>Brings back one of the fallen, or all of them.</summary>
public sealed class CReviveSkill(CReviveSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CTypedUsableSkill<CReviveSkillConfig, ServerData.CReviveSkillConfig>(skillConfig, owner, level, fightProvider)
{
    protected override IGameTargetable? ChooseBest(IGameTargetable[] targets, StringBuilder sb)
    {
        sb.Append("Targets:");
        return CTargetChoice.Strongest(targets.Cast<CGameAgent>(), sb);
    }

    protected override void OnUseTick()
    {
        AddAimedTargets(areDead: true);
        base.OnUseTick();
    }

    protected override void ResolveSkill(CGameAgent target)
    {
        var info = new CReviveInfo(Owner, target);
        TriggerModification(EModificationTrigger.Target, info);
        // A tree on the Target trigger can set Ignored. Then nobody is revived and AfterTarget is
        // not triggered either.
        if (info.Ignored)
            return;

        Revive(info);
        TriggerModification(EModificationTrigger.AfterTarget, info);
    }
}
