/*
 * Runs the trees that change what a skill does. ResolveModification walks down a tree, asks IsMet
 * which branch of a condition to follow, and hands effects to Act. Act changes the info that set
 * off the tree, acts on fighters or on the skill itself, or has ActOnTargets make new infos. Send
 * passes each new info through the effect's own tree, back in ResolveModification, before applying
 * it. One info is shared along a walk, so later parts see what earlier ones changed in it.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Reads the trees of conditions and effects that hang on skills.</summary>
public abstract partial class CSkill
{
    /// <param name="info">The effect that has set off the tree. Some parts change it, all look at its two fighters.</param>
    /// <returns>Whether anything was done.</returns>
    protected virtual bool ResolveModification(CSkillModificationPart? part, CInfo info)
    {
        switch (part)
        {
            case null:
                return false;
            case CSkillModificationMultiple multiple:
                var isAnyDone = false;
                // The |= does not short-circuit, so every part runs in order, even after one has
                // succeeded.
                foreach (var each in multiple.Parts)
                    isAnyDone |= ResolveModification(each, info);
                return isAnyDone;
            // Must stand before the general condition case. Without damage there is no fall to
            // measure, so neither branch runs, not even FailurePart, and the cast in IsMet only
            // meets damage.
            case CHealthChangeModificationCondition when info is not CDamageInfo:
                return false;
            case CSkillModificationCondition condition:
                return ResolveModification(IsMet(condition, info) ? condition.SuccessPart : condition.FailurePart, info);
            case CSkillModificationEffect effect:
                return Act(effect, info);
            default:
                return FailUnknown(part);
        }
    }

    /// <summary>Does something to every fighter of a certain hero who is around.</summary>
    protected void TryTriggerSynergy(CSkillModificationSynergy synergy, CInfo info)
    {
        foreach (var agent in FightProvider.RoundInfo.GetRelativeTarget(synergy.Target, info.Source, info.Target, targetDead: false))
        {
            // The tree gets a plain CInfo, so parts that need damage or an arriving buff, such as
            // amplification, do nothing here. Empty places match no hero.
            if (agent?.DataController.Hero.Id == synergy.Hero)
                ResolveModification(synergy.Part, new CInfo(Owner, agent));
        }
    }

    private bool IsMet(CSkillModificationCondition condition, CInfo info)
    {
        switch (condition)
        {
            case CAllyCountModificationCondition allies:
                var leader = Subject(info, isSource: !allies.CheckOnEnemy);
                // The leader is left out and the match is exact: with AllyCount 2, three living
                // fighters including the leader pass, four do not.
                return CRoundInfo.LivingOf(FightProvider.RoundInfo.GetAllyGroup(leader)).Count(agent => agent != leader) == allies.AllyCount;
            case CAnyBuffModificationCondition anyBuff:
                return Subject(info, anyBuff.CheckOnSource).BuffController.HasBuff(anyBuff.HasDebuff);
            case CChanceModificationCondition chance:
                return SharedRandom.Value < chance.Chance;
            case CHealthModificationCondition health:
                var hpPercent = Subject(info, health.CheckSource).HpController.HpPercent;
                // Both comparisons are strict, so health exactly at HealthCoef fails either way.
                return health.CheckOver ? hpPercent > health.HealthCoef : hpPercent < health.HealthCoef;
            case CSpecificBuffModificationCondition specific:
                var buffs = Subject(info, specific.CheckSource).BuffController;
                // With an empty list, CheckAll is met, while the check for any one buff is not.
                return specific.CheckAll ? Array.TrueForAll(specific.Buffs, buffs.HasBuff) : Array.Exists(specific.Buffs, buffs.HasBuff);
            case CTargetDeadModificationCondition:
                return info.Target.HpController.IsDead;
            case CHealthChangeModificationCondition fall:
                return HasFallenBelow(fall.HealthCoef, (CDamageInfo)info);
            case CUnitMaxCountCondition full:
                // Empty places do not count as dead, so a group with gaps still passes while all
                // its fighters live.
                return CountDead(full.CheckOnEnemy) == 0;
            case CDeadCountModificationCondition dead:
                return CountDead(dead.CheckOnEnemy) >= dead.DeadCount;
            default:
                return FailUnknown(condition);
        }
    }

    private bool Act(CSkillModificationEffect effect, CInfo info)
    {
        switch (effect)
        {
            case CAmplificationModificationEffect amplification:
                if (info is not CDamageInfo hit)
                    return false;

                // The coefficient is replaced, not multiplied: amplifications of 1.5 and then 2 in
                // one tree leave 2.
                hit.AttackCoef = amplification.AmplificationCoef;
                return true;
            // Without an arriving buff, this removes buffs the target already has. With one, the
            // next case leads to ChangeBuff, which marks the arriving buff as destroyed instead.
            case CDestroyBuffModificationEffect destruction when info is not CBuffInfo:
                foreach (var id in destruction.TargetBuffs)
                    info.Target.BuffController.DestroyBuff(id, info.Source);
                return true;
            case CExtendBuffModificationEffect or CIgnoreBuffModificationEffect or CReflectBuffModificationEffect or CDestroyBuffModificationEffect or CReapplyBuffModificationEffect:
                return info is CBuffInfo buffInfo && ChangeBuff(effect, buffInfo);
            case CSkillModificationEffectInfo withInfo:
                ActOnTargets(withInfo, info);
                // The flag is only ever raised, so an Ignored set by an earlier part stays. It
                // cancels the effect that set off the tree, not the new ones just made.
                info.Ignored |= effect.IgnoreOriginal;
                return true;
            case CCleanseModificationEffect cleanse:
                foreach (var target in GetLiving(cleanse.Target, info))
                    target.BuffController.DestroyBuffs(cleanse.RemoveDebuff, info.Source, cleanse.RemoveCount);
                return true;
            case CResetTurnMeterModificationEffect reset:
                foreach (var target in FightProvider.RoundInfo.GetRelativeTarget(reset.Target, info.Source, info.Target, targetDead: false))
                    target?.TurnController.ResetTurnMeter();
                return true;
            case CResetCooldownModificationEffect:
                // Ends the waiting but does not bring back a used-up skill: 3 becomes 0, while
                // UsedUp, which is -1, stays.
                Cooldown = Math.Min(Cooldown, 0);
                return true;
            case CExtraTurnModificationEffect:
                AddExtraTurn();
                return true;
            case CSecondUseModificationEffect:
                return TryUseAgain();
            default:
                return FailUnknown(effect);
        }
    }

    /// <summary>Changes a buff that is on its way.</summary>
    private bool ChangeBuff(CSkillModificationEffect effect, CBuffInfo info)
    {
        switch (effect)
        {
            case CExtendBuffModificationEffect extension:
                info.Buff.AddDuration(extension.DurationIncrease);
                break;
            case CIgnoreBuffModificationEffect:
                info.Ignored = true;
                break;
            case CReflectBuffModificationEffect:
                info.Reflected = true;
                break;
            case CDestroyBuffModificationEffect destruction:
                if (!destruction.TargetBuffs.Contains(info.Buff.Id))
                    return false;

                info.DestroyedBy = Owner;
                break;
            case CReapplyBuffModificationEffect again:
                foreach (var target in GetLiving(again.Target, info))
                    ApplyCopy(info.Buff, target);
                break;
        }
        return true;
    }

    private void ApplyCopy(CBuff buff, CGameAgent target)
    {
        // The copy has the same id, power and duration, but comes from this skill's owner. It goes
        // straight to ApplyBuff, past Send, so no inner tree runs on it.
        if (CreateBuff(buff.Id, buff.Power, buff.Duration) is { } copy)
            ApplyBuff(new CBuffInfo(Owner, target, copy));
    }

    /// <summary>Each new effect can be changed by a tree of its own before it gets to its target.</summary>
    private void ActOnTargets(CSkillModificationEffectInfo effect, CInfo info)
    {
        switch (effect)
        {
            case CBuffModificationEffect buffs:
                // CreateBuffs is run again for each target, so buffs are made per target and a
                // tree can extend one without touching another's.
                foreach (var target in GetLiving(buffs.Target, info))
                    foreach (var buff in CreateBuffs(buffs.BuffApplications))
                        Send(new CBuffInfo(Owner, target, buff), effect, ApplyBuff);
                break;
            case CDamageModificationEffect damage:
                foreach (var target in GetLiving(damage.Target, info))
                    Send(new CDamageInfo(Owner, target, this is CUsableSkill, damage.DamageCoef), effect, DealDamage);
                break;
            case CHealModificationEffect heal:
                foreach (var target in GetLiving(heal.Target, info))
                    Send(new CHealInfo(Owner, target, heal.HealCoef), effect, HealTarget);
                break;
            case CReviveModificationEffect revival:
                foreach (var target in GetRelative(revival.Target, info, areDead: true))
                    Send(new CReviveInfo(Owner, target), effect, Revive);
                break;
            default:
                FailUnknown(effect);
                break;
        }
    }

    private void Send<T>(T info, CSkillModificationEffectInfo effect, Action<T> apply) where T : CInfo
    {
        // The tree has to run first, as it can still change the info or set Ignored, which drops
        // only this new effect.
        ResolveModification(effect.InfoPart, info);
        if (!info.Ignored)
            apply(info);
    }

    /// <summary>Uses the last skill again, if that can still be done and has not been done in this turn.</summary>
    private bool TryUseAgain()
    {
        var skills = Owner.SkillController;
        if (skills.UsedTwice || skills.LastUsedSkill is not { Target: { } lastTarget } last || !last.CanBeUsedOnTarget(lastTarget, forceUse: true))
            return false;

        skills.SecondUse();
        return true;
    }

    private IEnumerable<CGameAgent> GetLiving(ERelativeTarget who, CInfo info) => GetRelative(who, info, areDead: false);

    /// <summary>
    /// Who is meant is settled before anything happens to them. Those whose state has changed by the time it is their turn are
    /// passed by.
    /// </summary>
    private IEnumerable<CGameAgent> GetRelative(ERelativeTarget who, CInfo info, bool areDead)
    {
        // FindAll fixes the list at once, while the Where below is lazy and checks again just
        // before each fighter is handed out. If the first hit of a loop also kills the second
        // fighter, he is skipped, and one revived meanwhile does not join the living.
        var meant = Array.FindAll(
            FightProvider.RoundInfo.GetRelativeTarget(who, info.Source, info.Target, areDead),
            agent => agent != null && agent.HpController.IsDead == areDead);
        return meant.Where(agent => agent!.HpController.IsDead == areDead)!;
    }

    private static CGameAgent Subject(CInfo info, bool isSource) => isSource ? info.Source! : info.Target;

    /// <summary>This hit has done it, not one before.</summary>
    private static bool HasFallenBelow(float healthCoef, CDamageInfo info)
    {
        var health = info.Target.HpController;
        var limit = healthCoef * health.MaxHp;
        // Hp is read after the hit, so adding the damage gives the health before it. With MaxHp
        // 1000 and a coefficient of 0.3 the limit is 300: a hit of 100 that leaves 250 counts (350
        // before), a further hit of 50 does not (250 before). Starting exactly at the limit
        // counts.
        return info.HealthDamageDealt > 0 && health.Hp < limit && limit <= health.Hp + info.HealthDamageDealt;
    }

    private int CountDead(bool amongEnemies)
    {
        var round = FightProvider.RoundInfo;
        // Sides are seen from the skill's owner, not from the fighters of the info.
        return (amongEnemies ? round.GetEnemyGroup(Owner) : round.GetAllyGroup(Owner)).Count(agent => agent is { HpController.IsDead: true });
    }

    /// <summary>
    /// The false makes an unknown condition count as unmet, so its FailurePart is followed, and an
    /// unknown effect as nothing done.
    /// </summary>
    private static bool FailUnknown(CSkillModificationPart part)
    {
        CDebug.LogFatal($"Unknown modification type: {part}", ELogCategory.Harlo);
        return false;
    }
}
