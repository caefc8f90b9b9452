using System.Collections;
using System.Text;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Hurts one enemy, all of them, or some that luck chooses one after the other.</summary>
public sealed class CAttackSkill(CAttackSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    : CTypedUsableSkill<CAttackSkillConfig, ServerData.CAttackSkillConfig>(skillConfig, owner, level, fightProvider)
{
    /// <summary>Those whom this use has hit.</summary>
    private readonly HashSet<CGameAgent> agentsHit = [];

    private CAttackSkillConfig AttackConfig => TypedConfig;
    private bool IsRandom => AttackConfig.TypedServerConfig!.TargetType == ESkillTargetType.RandomEnemy;

    protected override bool AutoEnd => !IsRandom;

    /// <summary>How many of these attacks the target would survive, plus one. Luck and side effects are left out.</summary>
    public float GetAttackKillCount(CGameAgent target)
    {
        var health = target.HpController;
        return (health.Hp + health.Shield)
            / (AttackConfig.DamageCoef * Owner.AttackController.Attack * health.GetDamageReduction(Owner) * health.DamageCoef
                * Owner.DataController.GetAffinityCoef(target));
    }

    public bool CanKillTarget(CGameAgent target) => GetAttackKillCount(target) <= 1;

    /// <summary>One enemy is left, and this attack kills it.</summary>
    public bool IsBestToUse() => GetValidTargets(forceUse: false) is [CGameAgent last] && CanKillTarget(last);

    public override bool TryUseOnBest(StringBuilder sb) =>
        (AttackConfig.HitAll ? TryFinishRound("Skill is AoE and only one target is alive that", sb) : null) ?? base.TryUseOnBest(sb);

    protected override IGameTargetable? ChooseBest(IGameTargetable[] targets, StringBuilder sb)
    {
        if (AttackConfig.HitAll)
        {
            sb.Append("Attack is AoE => ANY TARGET!");
            return targets[0];
        }

        var rated = Array.ConvertAll(targets, target => new CAttackTarget((CGameAgent)target, GetAttackKillCount((CGameAgent)target)));
        Array.Sort(rated);
        sb.Append("Targets:");
        for (var i = 0; i < rated.Length; i++)
            sb.Append($"\n\t{i} - ({rated[i].AttackCount}) {rated[i].Target.Name}");
        return rated[0].Target;
    }

    /// <summary>Those who die while they strike never get to the end of the use before.</summary>
    protected override void OnUse()
    {
        agentsHit.Clear();
        base.OnUse();
    }

    protected override void OnUseTick()
    {
        if (IsRandom)
        {
            StartVolley();
            return;
        }

        AddAimedTargets();
        base.OnUseTick();
    }

    protected override void ResolveSkill(CGameAgent target)
    {
        var info = new CDamageInfo(Owner, target, fromAction: true, AttackConfig.DamageCoef);
        TriggerModification(EModificationTrigger.Target, info);
        if (info.Ignored)
            return;

        if (agentsHit.Contains(target))
            AmplifyRepeatedHit(info);
        DealDamage(info);
        TriggerModification(EModificationTrigger.AfterTarget, info);
        if (!agentsHit.Add(target))
            TriggerModification(EModificationTrigger.Multihit, info);
    }

    /// <summary>All that follows from a repeated hit comes after it. What makes it stronger has to come before.</summary>
    private void AmplifyRepeatedHit(CDamageInfo info)
    {
        if (AttackConfig.TypedServerConfig!.Modification is { Trigger: EModificationTrigger.Multihit, Part: CAmplificationModificationEffect amplification })
            ResolveModification(amplification, info);
    }

    private void StartVolley()
    {
        if (AttackConfig.DelayBetweenAttacks > 0)
        {
            FightProvider.RoundInfo.AddAwaitCompletion(HitOneAfterTheOther(), Owner);
            return;
        }

        for (var hit = 0; hit < AttackConfig.AttackCount; hit++)
            HitRandom();
        EndSkill();
    }

    private IEnumerator HitOneAfterTheOther()
    {
        for (var hit = 0; hit < AttackConfig.AttackCount; hit++)
        {
            HitRandom();
            yield return FightProvider.RoundInfo.WaitCompletionCoroutine(AttackConfig.DelayBetweenAttacks, null);
            // The next one would aim at whom this one kills, and whoever falls of the last one does not strike back.
            while (!Resolved)
                yield return null;
        }
        EndSkill();
    }

    /// <summary>Each hit finds its own victim. With nobody left it is lost.</summary>
    private void HitRandom()
    {
        Resolved = false;
        if (Owner.GetTargets(TargetConfig) is { Length: > 0 } targets)
        {
            Target = targets[SharedRandom.Range(0, targets.Length)];
            AddAgentTarget(AgentTarget!);
        }
        base.OnUseTick();
    }

    /// <summary>First those who fall at once, the toughest of them before the others, then those who fall soonest.</summary>
    private readonly record struct CAttackTarget(CGameAgent Target, float AttackCount) : IComparable<CAttackTarget>
    {
        public int CompareTo(CAttackTarget other)
        {
            var falls = AttackCount <= 1;
            if (falls != other.AttackCount <= 1)
                return falls ? -1 : 1;

            return falls ? other.AttackCount.CompareTo(AttackCount) : AttackCount.CompareTo(other.AttackCount);
        }
    }
}
