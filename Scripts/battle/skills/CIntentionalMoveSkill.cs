using System.Text;
using ServerData;

namespace Client;

/// <summary>The user steps to a neighbouring place of its formation and may then act as well.</summary>
public sealed class CIntentionalMoveSkill(CIntentionalMoveSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CMoveSkill<CIntentionalMoveSkillConfig, CMoveSkillConfig>(skillConfig, owner, level, fightProvider)
{
    public override ECanUseSkillResult CanBeUsed() => Owner.SkillController.CannotMove ? ECanUseSkillResult.CannotMove : base.CanBeUsed();

    public override IGameTargetable[] GetValidTargets(bool forceUse) =>
        Array.FindAll(base.GetValidTargets(forceUse), target => ((CCombatPosition)target).CurrentAgent is not { SkillController.CannotMove: true });

    /// <summary>A free place that more auras reach, or the old one if it is as good. The game never drives an ally away.</summary>
    protected override IGameTargetable? ChooseBest(IGameTargetable[] targets, StringBuilder sb)
    {
        var auras = Owner.CombatPosition!.AuraCount;
        var best = targets.Cast<CCombatPosition>()
            .Where(position => position.CurrentAgent is null or { HpController.IsDead: true })
            .Where(position => position.AuraCount > auras || position.AuraCount == auras && position == Owner.OriginalCombatPosition)
            .MaxBy(position => position.AuraCount);
        sb.Append(best switch
        {
            null => "No valid position around.",
            _ when best.AuraCount > auras => "Moving to position with higher aura count.",
            _ => "Moving to original position.",
        });
        return best;
    }

    /// <summary>There is no animation to wait for: the way is the skill.</summary>
    protected override void OnUse()
    {
        Ticked = Resolved = true;
        Owner.SkillController.UsedMove = true;
        MoveAgentToPosition(Owner, PositionTarget!);
        if (!Owner.BuffController.HasBuff(EBuffId.ForcedMovement))
            FightProvider.AddExtraAction();
    }

    protected override void OnEnd()
    {
    }

    protected override void ResolveSkill()
    {
    }

    protected override void ResolveSkill(CGameAgent target)
    {
    }
}
