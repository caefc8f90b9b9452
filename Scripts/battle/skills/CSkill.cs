using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// One ability of one fighter. Usable skills are chosen in a turn, all others act by themselves. What a skill does beyond its
/// kind hangs on it as a tree of conditions and effects.
/// </summary>
public abstract partial class CSkill
{
    /// <summary>The cooldown of a skill that was used up.</summary>
    private const int UsedUp = -1;

    /// <summary>After each successful use.</summary>
    public readonly CEvent<CSkill> OnUseSkill = new(true, 0);

    protected CSkill(CSkillConfig skillConfig, CGameAgent owner, int level, CFightProvider fightProvider)
    {
        BaseSkillConfig = skillConfig;
        Owner = owner;
        Level = level;
        FightProvider = fightProvider;
        Cooldown = skillConfig.ServerDataConfig.InitialCooldown;
    }

    /// <summary>None once the skill was removed.</summary>
    public CGameAgent Owner { get; private set; }

    public int Level { get; }
    public CSkillConfig BaseSkillConfig { get; }

    /// <summary>None once the skill was removed.</summary>
    public CFightProvider FightProvider { get; private set; }

    /// <summary>The owner's turns until it can be used again.</summary>
    public int Cooldown { get; protected set; }

    /// <summary>How many impacts are seen side by side.</summary>
    protected int HitsAtOnce { get; set; } = 1;

    /// <summary>Whether the turn of the use does not count as one of waiting.</summary>
    protected abstract bool CooldownAddition { get; }

    public abstract bool SpawnImpactVisual { get; }

    public abstract ECanUseSkillResult CanBeUsed();

    public virtual void RemoveSkill()
    {
        Owner = null!;
        FightProvider = null!;
        OnUseSkill.RemoveAllListeners();
    }

    /// <summary>The owner has taken on its second form.</summary>
    public virtual void SetAlternativeAnimation()
    {
    }

    public void SetCooldown()
    {
        var config = BaseSkillConfig.ServerDataConfig;
        Cooldown = config.SingleUse ? UsedUp : config.Cooldown + (CooldownAddition ? 1 : 0);
    }

    public void ReduceCooldown(int amount)
    {
        if (Cooldown > 0)
            Cooldown -= amount;
    }

    /// <summary>None, with an error in the log, where nobody has said what kind of buff it is.</summary>
    protected CBuff? CreateBuff(CBuffApplication buffApplication) => CreateBuff(buffApplication.BuffId, buffApplication.BuffPower, buffApplication.BuffDuration);

    /// <summary>Makes each when it is asked for, and leaves out those that nobody can make.</summary>
    protected IEnumerable<CBuff> CreateBuffs(CBuffApplication[] applications) => applications.Select(CreateBuff).OfType<CBuff>();

    protected void ApplyBuff(CBuffInfo buffInfo) => Owner.BuffController.ApplyBuffTo(buffInfo);

    protected virtual void HealTarget(CHealInfo healInfo) => healInfo.Target.HpController.Heal(healInfo);

    protected virtual void DealDamage(CDamageInfo damageInfo)
    {
        Owner.AttackController.DealAttackDamage(damageInfo);
        if (Owner.SkillController.ImpactVisualConfig is { } impact)
            SpawnVisualEffect(impact, damageInfo.Target, rootToAgent: false, EVisualTargetPosition.Root)?.SetCrowd(HitsAtOnce);
    }

    protected static void Revive(CReviveInfo reviveInfo) => reviveInfo.Target.HpController.Revive(reviveInfo);

    /// <summary>The owner gets another turn right after this one, which is somebody else's when he strikes back.</summary>
    protected void AddExtraTurn()
    {
        if (FightProvider.CurrentAgent == Owner)
            FightProvider.AddExtraTurn();
        else
            Owner.TurnController.SetTurnMeter(CRoundController.TurnMeterMax);
        FightProvider.VisualEffectProvider.SpawnCommonVisualEffect(ECommonVisualEffect.ExtraTurn, Owner.Transform);
    }

    protected CVisualEffect? SpawnVisualEffect(CVisualEffectConfig config) => FightProvider.VisualEffectProvider.SpawnVisualEffect(config);

    /// <param name="rootToAgent">Moves with the fighter.</param>
    protected CVisualEffect? SpawnVisualEffect(CVisualEffectConfig config, CGameAgent target, bool rootToAgent, EVisualTargetPosition position)
    {
        var anchor = GetAnchor(config, target, position);
        var effect = SpawnVisualEffect(config);
        return rootToAgent ? effect?.SetParent(anchor) : effect?.SetParentPosition(anchor.Position, target.VisualRotation);
    }

    private CBuff? CreateBuff(EBuffId id, float power, int duration) =>
        FightProvider.BuffManager.GetConfig(id)?.CreateBuff(FightProvider, Owner, power, duration);

    private Transform GetAnchor(CVisualEffectConfig config, CGameAgent target, EVisualTargetPosition position)
    {
        switch (position)
        {
            case EVisualTargetPosition.Root:
                return target.Transform;
            case EVisualTargetPosition.ProjectileStart:
                return target.ProjectileStartPoint;
            case EVisualTargetPosition.ProjectileEnd:
                return target.ProjectileEndPoint;
            default:
                CDebug.LogError($"Spawning visual {config.Name} without valid agent position!", ELogCategory.Harlo, BaseSkillConfig);
                return target == Owner ? target.ProjectileStartPoint : target.ProjectileEndPoint;
        }
    }
}
