using ServerData;
using VornEngine;

namespace Client;

/// <summary>How hard a fighter strikes.</summary>
public sealed class CAttackController
{
    /// <summary>The fighter has killed somebody.</summary>
    public readonly CEvent<CDamageInfo> OnKill = new(true, 0);

    private float attack;
    private float attackCoef;

    /// <summary>What a critical hit deals on top, as a part of the hit.</summary>
    public float CritCoef { get; private set; }

    /// <summary>1 is certain.</summary>
    public float CritChance { get; private set; }

    public float Attack => attack * CAttributeController.Limit(attackCoef);

    public void Setup(CHero hero)
    {
        attack = hero.Damage;
        attackCoef = 1;
        CritCoef = hero.CritDamage;
        CritChance = hero.CritChance;
    }

    /// <summary>Draws how well the fighter strikes this time.</summary>
    public void SetDamage(CDamageInfo info) =>
        info.OriginalDamage = Attack * info.AttackCoef * SharedRandom.Range(CFightConfig.MinAttackRandom, CFightConfig.MAxAttackRandom);

    /// <summary>A hit, which the target's defense weakens and luck may double.</summary>
    public void DealAttackDamage(CDamageInfo info)
    {
        SetDamage(info);
        info.Target.HpController.ReduceDamage(info);
        if (SharedRandom.Value < CritChance)
        {
            info.OriginalDamage *= CritCoef + 1;
            info.IsCrit = true;
        }
        Deal(info);
    }

    /// <summary>Damage that no defense holds up, such as that of wounds.</summary>
    public void DealPlainDamage(CDamageInfo info)
    {
        SetDamage(info);
        Deal(info);
    }

    public void AddAttribute(CAttribute attribute) => Change(attribute.Id, attribute.Value);

    public void RemoveAttribute(CAttribute attribute) => Change(attribute.Id, -attribute.Value);

    private void Deal(CDamageInfo info)
    {
        info.Target.HpController.ReceiveDamage(info);
        if (info.isFatal)
            OnKill.Invoke(info);
    }

    private void Change(EAttributeId id, float value)
    {
        switch (id)
        {
            case EAttributeId.Damage:
                attack += value;
                break;
            case EAttributeId.DamagePercent:
                attackCoef += value;
                break;
            case EAttributeId.CritChance:
                CritChance += value;
                break;
            case EAttributeId.CritDamage:
                CritCoef += value;
                break;
        }
    }
}
