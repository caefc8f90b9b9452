using System.Numerics;
using System.Text;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// A skill that is chosen in a turn. Using it only queues its steps; what it does happens when the turn gets to them.
/// </summary>
public abstract partial class CUsableSkill(CSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CSkill(skillConfig, owner, level, fightProvider)
{
    /// <summary>What it is aimed at, or was last time.</summary>
    public ITargetable? Target { get; protected set; }

    /// <summary>None when it is aimed at a place.</summary>
    public CGameAgent? AgentTarget => Target as CGameAgent;

    public CCombatPosition? PositionTarget => Target as CCombatPosition;

    /// <summary>Cuts the animation short.</summary>
    public bool InterruptUse { get; protected set; }

    /// <summary>The moment has passed in which it acts.</summary>
    public bool Ticked { get; protected set; }

    /// <summary>All that it does has been done.</summary>
    public bool Resolved { get; protected set; }

    /// <summary>How often the animation plays in one use.</summary>
    public virtual int AnimationCount => 1;

    public abstract CTargetConfig TargetConfig { get; }

    /// <summary>Only the first attack is there in every turn.</summary>
    protected override bool CooldownAddition => this != Owner.SkillController.PrimaryAttack;

    /// <param name="forceUse">Does not ask whether the skill can be used now.</param>
    public abstract IGameTargetable[] GetValidTargets(bool forceUse);

    /// <summary>The target that the game would choose; none if it had better do something else.</summary>
    /// <param name="sb">Takes down why.</param>
    public virtual IGameTargetable? GetBestTarget(StringBuilder sb)
    {
        if (GetValidTargets(forceUse: false) is { Length: > 0 } targets)
            return ChooseBest(targets, sb);

        sb.Append("No valid target.");
        return null;
    }

    public override ECanUseSkillResult CanBeUsed()
    {
        if (Cooldown != 0)
            return ECanUseSkillResult.Cooldown;

        return Owner.SkillController.UsedMove && Owner.SkillController.Skills[0] != this ? ECanUseSkillResult.UsedMovement : ECanUseSkillResult.CanUse;
    }

    public override void RemoveSkill()
    {
        Owner.ClearUse();
        base.RemoveSkill();
    }

    /// <summary>After a refusal nothing has changed.</summary>
    public bool UseOnTarget(ITargetable target, bool forceUse)
    {
        if (!CanBeUsedOnTarget(target, forceUse))
        {
            CDebug.LogError($"Skill {BaseSkillConfig.Name} cannot be used on {target}", ELogCategory.Harlo, BaseSkillConfig);
            return false;
        }

        Owner.SkillController.LastUsedSkill = this;
        SetCooldown();
        Target = target;
        OnUse();
        OnUseSkill.Invoke(this);
        return true;
    }

    public bool CanBeUsedOnTarget(ITargetable target, bool forceUse) => Array.IndexOf(GetValidTargets(forceUse), target) >= 0;

    public virtual bool TryUseOnBest(StringBuilder sb) => GetBestTarget(sb) is { } best && UseOnTarget(best, forceUse: false);

    public virtual bool CanUseOnTarget() => true;

    /// <summary>The moment in which the skill acts comes once in each use.</summary>
    public void TryUseTick()
    {
        if (Ticked)
            return;

        Ticked = true;
        OnUseTick();
    }

    /// <param name="targets">There is at least one.</param>
    protected abstract IGameTargetable? ChooseBest(IGameTargetable[] targets, StringBuilder sb);

    /// <summary>Strikes with the first attack instead if that ends the round. Null if it does not.</summary>
    protected bool? TryFinishRound(string reason, StringBuilder sb)
    {
        if (Owner.SkillController.PrimaryAttack is not { } primary || primary == this || !primary.IsBestToUse())
            return null;

        sb.Append(reason).Append(" can be killed by primary attack => USING PRIMARY ATTACK!\n");
        return primary.TryUseOnBest(sb);
    }

    /// <summary>Queues the steps of the use.</summary>
    protected abstract void OnUse();

    protected abstract void UseAnimation();

    /// <summary>Finds out whom the skill acts on, and lets it act.</summary>
    protected abstract void OnUseTick();

    protected abstract void WaitVisualDelay();

    protected abstract void EndSkill();

    protected abstract void ShootProjectile(CProjectileConfig projectileConfig, CGameAgent target);

    /// <summary>Runs what hangs on the skill for this moment.</summary>
    protected abstract void TriggerModification(EModificationTrigger type, CInfo info);

    /// <summary>Acts on one fighter.</summary>
    protected abstract void ResolveSkill(CGameAgent target);

    protected abstract void ResolveSkill();

    protected virtual void OnEnd()
    {
        if (!Ticked)
            CDebug.LogError($"Skill {BaseSkillConfig.Name} had no Use callback!", ELogCategory.Harlo, BaseSkillConfig);

        var info = new CInfo(Owner, AgentTarget!);
        TriggerModification(EModificationTrigger.AfterUse, info);
        Owner.SkillController.AfterSkillUse.Invoke(info);
    }

    protected override void HealTarget(CHealInfo healInfo)
    {
        base.HealTarget(healInfo);
        if (healInfo.Target.HpController.HpPercent >= 1)
            TriggerModification(EModificationTrigger.Overheal, healInfo);
    }

    protected override void DealDamage(CDamageInfo damageInfo)
    {
        base.DealDamage(damageInfo);
        // Blows at the dead count too, but not those at somebody who has come back at once.
        if (damageInfo.Target.HpController.IsDead)
            TriggerModification(EModificationTrigger.Kill, damageInfo);
    }

    protected void RunToTarget() => Enqueue(new CRunToTarget(Owner, AgentTarget!.CombatPosition!));

    protected void RunBack() => Enqueue(new CRunBack(Owner, AgentTarget!.CombatPosition!));

    protected void RotateToTarget() => RotateToTarget(Owner, Target!);

    protected void RotateToTarget(CGameAgent agentToMove, ITargetable positionToMove) =>
        RotateTo(agentToMove, positionToMove.Transform.Position - agentToMove.Transform.Position);

    protected void RotateForward() => RotateForward(Owner);

    protected void RotateForward(CGameAgent agent) => RotateTo(agent, agent.CombatPosition!.Forward);

    protected void RotateTo(CGameAgent agent, Vector3 direction) => Enqueue(new CRotate(agent, direction));

    protected void Enqueue(IRoundElement element) => FightProvider.RoundInfo.RoundQueue.Enqueue(element);
}
