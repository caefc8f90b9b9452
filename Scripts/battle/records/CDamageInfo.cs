namespace Client;

/// <summary>A hit. It starts with how hard the attacker strikes and is filled on its way.</summary>
/// <param name="fromAction">A skill strikes, not a bleeding wound. Only such hits know affinities and wake guards.</param>
/// <param name="attackCoef">The part of the attacker's attack.</param>
public sealed class CDamageInfo(CGameAgent? source, CGameAgent target, bool fromAction, float attackCoef) : CInfo(source, target)
{
    public bool FromAction { get; } = fromAction;
    public float AttackCoef { get; set; } = attackCoef;

    /// <summary>What the attacker deals, luck included.</summary>
    public float OriginalDamage { get; set; }

    /// <summary>The part that gets through the target's defense.</summary>
    public float ReductionCoef { get; set; } = 1;

    /// <summary>What arrives.</summary>
    public float Damage { get; set; }

    public bool IsCrit { get; set; }

    /// <summary>What shield and health have lost. The last hit of a fight for life counts no more than was left.</summary>
    public float DamageDealt { get; set; }

    /// <summary>The part of it that the shield did not stop.</summary>
    public float HealthDamageDealt { get; set; }

    public bool isFatal { get; set; }
}
