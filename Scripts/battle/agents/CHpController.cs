using ServerData;
using VornEngine;

namespace Client;

/// <summary>
/// Health, shield and defense of a fighter. Every hit, wound, heal and revival ends here, and bars, passive skills, guards and
/// the course of the fight listen.
/// </summary>
public sealed class CHpController
{
    /// <summary>The defense that halves the hits of an attacker of level 0.</summary>
    private const float BaseArmorValue = 10;

    /// <summary>How much more it takes for each of the attacker's levels.</summary>
    private const float ArmorValueCoef = 1.075f;

    public readonly CEvent<CDamageInfo> OnReceivedDamage = new(true, 0);
    public readonly CEvent<CDamageInfo> OnDeath = new(true, 0);
    public readonly CEvent<CHealInfo> OnHeal = new(true, 0);
    public readonly CEvent OnShield = new(true, 0);
    public readonly CEvent<CReviveInfo> OnRevive = new(true, 0);

    private CGameAgent owner = null!;
    private CBuffController buffController = null!;
    private CAgentFloatingTextController floatingTextController = null!;
    private CFightProvider fightProvider = null!;
    private CShieldBuff? currentShield;
    private float defense;
    private float defenseCoef;

    public float MaxHp { get; private set; }

    /// <summary>A killing blow can take it below 0.</summary>
    public float Hp { get; private set; }

    /// <summary>Loses damage before the health does.</summary>
    public float Shield { get; private set; }

    /// <summary>Above 1 the fighter takes more damage than others.</summary>
    public float DamageCoef { get; private set; }

    public float healingCoef { get; private set; }
    public bool healingBlock { get; private set; }

    public bool IsDead => Hp <= 0;
    public float Defense => defense * CAttributeController.Limit(defenseCoef);
    public float HpPercent => Hp / MaxHp;
    public float ShieldPercent => Shield / MaxHp;

    private void Ctor(CGameAgent owner, CBuffController buffController, CAgentFloatingTextController floatingTextController)
    {
        this.owner = owner;
        this.buffController = buffController;
        this.floatingTextController = floatingTextController;
    }

    public void Setup(CHero hero, CFightProvider fightProvider)
    {
        this.fightProvider = fightProvider;
        MaxHp = Hp = hero.Health;
        defense = hero.Defense;
        (DamageCoef, defenseCoef, healingCoef) = (1, 1, 1);
        (Shield, currentShield, healingBlock) = (0, null, false);
    }

    public void Reset()
    {
        fightProvider = null!;
        OnDeath.RemoveAllListeners();
    }

    /// <summary>The part of a hit that gets through the defense.</summary>
    public float GetDamageReduction(CGameAgent source) =>
        1 - Defense / (Defense + BaseArmorValue * MathF.Pow(ArmorValueCoef, source.DataController.Hero.Level));

    public void ReduceDamage(CDamageInfo info) => info.ReductionCoef = GetDamageReduction(info.Source!);

    public void ReceiveDamage(CDamageInfo info)
    {
        if (IsDead)
            return;

        var affinityCoef = info.FromAction ? info.Source!.DataController.GetAffinityCoef(owner) : 1;
        info.Damage = info.OriginalDamage * info.ReductionCoef * DamageCoef * affinityCoef;
        info.DamageDealt = info.Damage;
        info.HealthDamageDealt = TakeFromShield(info.Damage);
        Hp -= info.HealthDamageDealt;
        var isKilled = IsDead;
        if (isKilled)
            owner.Death();
        else
            owner.Hit();

        floatingTextController.AddText(TextFor(affinityCoef), info.DamageDealt, info.IsCrit);
        OnReceivedDamage.Invoke(info);
        Play(owner.DataController.Hero.ModelConfig.ImpactAudio);

        // Passive skills have answered the hit by now. Whom such an answer has killed has died of that.
        if (isKilled && IsDead)
            Die(info);
    }

    public void Heal(CHealInfo healInfo)
    {
        if (IsDead || healingBlock)
            return;

        var missing = MaxHp - Hp;
        healInfo.Healed = Math.Min(MaxHp * healInfo.HealPower * CAttributeController.Limit(healingCoef), missing);
        Hp = healInfo.Healed < missing ? Hp + healInfo.Healed : MaxHp;
        fightProvider.VisualEffectProvider.SpawnCommonVisualEffect(ECommonVisualEffect.Heal, owner.Transform);
        floatingTextController.AddText(EFloatingText.Healing, healInfo.Healed, isCritical: false);
        OnHeal.Invoke(healInfo);
    }

    public void Revive(CReviveInfo reviveInfo)
    {
        if (!IsDead)
            return;

        Hp = MaxHp;
        owner.Revive();
        fightProvider.VisualEffectProvider.SpawnCommonVisualEffect(ECommonVisualEffect.Revive, owner.Transform);
        OnRevive.Invoke(reviveInfo);
    }

    /// <summary>Kills without a blow and without anybody to blame.</summary>
    public void ForceKill()
    {
        if (IsDead)
            return;

        Hp = 0;
        OnDeath.Invoke(new CDamageInfo(null, owner, fromAction: false, attackCoef: 1));
        owner.Death();
    }

    /// <summary>Raises a shield, or none.</summary>
    public void SetShield(CShieldBuff? shieldBuff)
    {
        if (shieldBuff != null && IsDead)
            return;

        currentShield = shieldBuff;
        Shield = MaxHp * (shieldBuff?.Shield ?? 0);
        OnShield.Invoke();
    }

    /// <summary>Strengthens the shield that is up.</summary>
    /// <param name="power">The part of the greatest health.</param>
    public void AddShield(float power)
    {
        Shield = Math.Min(MaxHp, Shield + MaxHp * power);
        OnShield.Invoke();
    }

    public void AddAttribute(CAttribute attribute) => Change(attribute.Id, attribute.Value, isAdded: true);

    public void RemoveAttribute(CAttribute attribute) => Change(attribute.Id, -attribute.Value, isAdded: false);

    private static EFloatingText TextFor(float affinityCoef) => affinityCoef switch
    {
        > 1 => EFloatingText.GoodAffinity,
        < 1 => EFloatingText.BadAffinity,
        _ => EFloatingText.NeutralAffinity,
    };

    /// <summary>What is left for the health.</summary>
    private float TakeFromShield(float damage)
    {
        if (Shield <= 0)
            return damage;

        if (damage < Shield)
        {
            Shield -= damage;
            return 0;
        }

        damage -= Shield;
        if (currentShield != null)
            buffController.RemoveBuff(currentShield, destroy: false);
        return damage;
    }

    private void Die(CDamageInfo info)
    {
        info.isFatal = true;
        info.DamageDealt += Hp;
        OnDeath.Invoke(info);
        buffController.RemoveAll();
        Play(owner.DataController.Hero.ModelConfig.DeathAudio);
    }

    private void Play(CAudioGroupConfig? sounds)
    {
        if (sounds != null)
            fightProvider.PlayAudio(sounds.AudioClips);
    }

    private void Change(EAttributeId id, float value, bool isAdded)
    {
        switch (id)
        {
            case EAttributeId.Defense:
                defense += value;
                break;
            case EAttributeId.DefensePercent:
                defenseCoef += value;
                break;
            case EAttributeId.Weaken:
                DamageCoef += value;
                break;
            case EAttributeId.HealingPercent:
                healingCoef += value;
                break;
            case EAttributeId.HealBlock:
                healingBlock = isAdded;
                break;
        }
    }
}
