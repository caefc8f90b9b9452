/*
 * Listens to one kind of event on the fighters it watches and runs its modification when an event
 * fits. ApplySkill renews the listeners at each new combat, and the typed handlers all lead to
 * Answer. Answer checks the info, takes a slot in the chain that the fight's passives share, tries
 * the synergy and then, if the conditions hold, the effect. RemoveSkill has to take back both the
 * listeners on the fighters and the one on OnNewCombat.
 */
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Waits for something to happen to certain fighters and then acts by itself.</summary>
public sealed class CPassiveSkill : CSkill
{
    private readonly ServerData.CPassiveSkillConfig rules;

    /// <summary>Those for whom it has acted, where it does so only once for each.</summary>
    private readonly HashSet<CGameAgent>? usedTargets;

    /// <summary>Those whom it watches in this round.</summary>
    private CGameAgent[] applications = [];

    public CPassiveSkill(CPassiveSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
        : base(skillConfig, owner, level, fightProvider)
    {
        rules = skillConfig.TypedServerConfig!;
        fightProvider.OnNewCombat.AddListener(ApplySkill);
        // Null means that there is no limit. ApplySkill does not empty the set, so one use per
        // target holds across combats until the skill is removed.
        if (rules.SingleUsePerTarget)
            usedTargets = [];
    }

    public override bool SpawnImpactVisual => false;
    protected override bool CooldownAddition => false;

    public override ECanUseSkillResult CanBeUsed() => ECanUseSkillResult.NotUsableSkill;

    public override void RemoveSkill()
    {
        CeaseSkill();
        FightProvider.OnNewCombat.RemoveListener(ApplySkill);
        usedTargets?.Clear();
        base.RemoveSkill();
    }

    private void ApplySkill()
    {
        // Drops the listeners of the last round first, so that a fighter watched in both is not
        // left with an old one beside the new.
        CeaseSkill();
        applications = GetPassiveTargets(rules.TargetType);
        foreach (var agent in applications)
        {
            if (!Listen(agent, isOn: true))
            {
                // The trigger is the same for all fighters, so the first failure speaks for the
                // rest, and no listener has been added by then.
                CDebug.LogError($"Unknown trigger type ({rules.Trigger}) for passive skill {BaseSkillConfig.Name}", ELogCategory.Harlo, this);
                return;
            }
        }
    }

    private void CeaseSkill()
    {
        foreach (var agent in applications)
            Listen(agent, isOn: false);
        // Emptied so that a later call does not remove the same listeners again.
        applications = [];
    }

    /// <summary>False for an event that nobody knows.</summary>
    private bool Listen(CGameAgent agent, bool isOn)
    {
        // Adding and removing share this switch, so a handler always leaves the same event that it
        // was added to. A new trigger needs its case only here.
        switch (rules.Trigger)
        {
            case EPassiveSkillTrigger.DamageEvent:
                Set(agent.HpController.OnReceivedDamage, OnDamage, isOn);
                return true;
            case EPassiveSkillTrigger.HealEvent:
                Set(agent.HpController.OnHeal, OnHeal, isOn);
                return true;
            case EPassiveSkillTrigger.DeathEvent:
                // Deaths and kills carry a CDamageInfo as well, so they share the handler for
                // damage.
                Set(agent.HpController.OnDeath, OnDamage, isOn);
                return true;
            case EPassiveSkillTrigger.ReviveEvent:
                Set(agent.HpController.OnRevive, OnRevive, isOn);
                return true;
            case EPassiveSkillTrigger.ApplyBuffEvent:
                Set(agent.BuffController.OnApplyBuff, OnBuff, isOn);
                return true;
            case EPassiveSkillTrigger.ReceiveBuffEvent:
                Set(agent.BuffController.OnBuffReceive, OnBuff, isOn);
                return true;
            case EPassiveSkillTrigger.KillEvent:
                Set(agent.AttackController.OnKill, OnDamage, isOn);
                return true;
            case EPassiveSkillTrigger.DestroyBuffEvent:
                Set(agent.BuffController.OnBuffDestroy, OnBuff, isOn);
                return true;
            case EPassiveSkillTrigger.AfterSkillUseEvent:
                Set(agent.SkillController.AfterSkillUse, OnSkill, isOn);
                return true;
            default:
                return false;
        }
    }

    private static void Set<T>(CEvent<T> from, Action<T> handler, bool isOn)
    {
        if (isOn)
            from.AddListener(handler);
        else
            from.RemoveListener(handler);
    }

    /// <summary>The dead are watched too: some passives wait for their revival.</summary>
    private CGameAgent[] GetPassiveTargets(ESkillTargetType skillTarget)
    {
        var round = FightProvider.RoundInfo;
        // Ally and Allies both mean the whole group with the owner in it; AllyOthers leaves the
        // owner out. A type without a case, such as RandomEnemy, gives an empty list: the passive
        // then hears nothing, and no error is logged.
        return skillTarget switch
        {
            ESkillTargetType.Self => [Owner],
            ESkillTargetType.Ally or ESkillTargetType.Allies => [.. round.GetAllyGroup(Owner).OfType<CGameAgent>()],
            ESkillTargetType.Enemy or ESkillTargetType.Enemies => [.. round.GetEnemyGroup(Owner).OfType<CGameAgent>()],
            ESkillTargetType.AllyOthers => [.. round.GetAllyGroup(Owner).OfType<CGameAgent>().Where(agent => agent != Owner)],
            _ => [],
        };
    }

    private void OnDamage(CDamageInfo info) => Answer(info);

    private void OnHeal(CHealInfo info) => Answer(info);

    private void OnRevive(CReviveInfo info) => Answer(info);

    private void OnSkill(CInfo info) => Answer(info);

    private void OnBuff(CBuffInfo info) => Answer(info);

    private void Answer(CInfo info)
    {
        // The info is checked first, so an unfit event takes no slot in the chain. After 50
        // answers in one chain the next is dropped here, without Finish, because it never started.
        if (!IsValidInfo(info) || !FightProvider.PassiveAnswers.TryStart())
            return;

        // Finish must run even if an effect throws. Otherwise the count of running answers would
        // never return to zero, the started ones would add up to 50, and the passives of this
        // fight would fall silent.
        try
        {
            // Comes before the cooldown, the owner's death and the buff are looked at, so none of
            // these holds back a synergy here.
            if (rules.Synergy != null)
                TryTriggerSynergy(rules.Synergy, info);
            if (MeetsCondition() && (info is not CBuffInfo buffInfo || IsAbout(buffInfo.Buff)))
                ResolveEffect(info);
        }
        finally
        {
            FightProvider.PassiveAnswers.Finish();
        }
    }

    /// <summary>
    /// Without a set the lookup gives null, which is not true, so the target passes.
    /// </summary>
    private bool IsValidInfo(CInfo info) => info.Source != null && usedTargets?.Contains(info.Target) != true;

    /// <summary>Only the owner's own death is answered from beyond.</summary>
    private bool MeetsCondition() =>
        Cooldown == 0 && (!Owner.HpController.IsDead || rules is { Trigger: EPassiveSkillTrigger.DeathEvent, TargetType: ESkillTargetType.Self });

    /// <summary>A condition at the root of the tree says which buffs the passive waits for.</summary>
    private bool IsAbout(CBuff buff) => rules.Modification?.Part switch
    {
        CSpecificBuffModificationCondition specific => specific.Buffs.Contains(buff.Id),
        CAnyBuffModificationCondition any => CGameValuesConfig.Buffs.IsDebuff(buff.Id) == any.HasDebuff,
        _ => true,
    };

    private void ResolveEffect(CInfo info)
    {
        // Set before the effect, because the effect can raise events that lead back to Answer.
        // MeetsCondition then finds the passive already resting, if it has a cooldown.
        SetCooldown();
        if (ResolveModification(rules.Modification?.Part, info))
        {
            Owner.FloatingTextController.AddLocalizedText(EFloatingText.Passives, BaseSkillConfig.NameKey, BaseSkillConfig.Icon);
            // Marked only on success, so an attempt that came to nothing does not spend the
            // target's one use.
            usedTargets?.Add(info.Target);
        }
        else if (Cooldown > 0)
        {
            // Nothing came of it, so there is nothing to rest from.
            Cooldown = 0;
        }
    }

    /// <summary>Conditions about buffs are met: they have chosen the event.</summary>
    protected override bool ResolveModification(CSkillModificationPart? part, CInfo info) =>
        part is CSpecificBuffModificationCondition or CAnyBuffModificationCondition
            ? ResolveModification(((CSkillModificationCondition)part).SuccessPart, info)
            : base.ResolveModification(part, info);
}
