namespace ServerData;

/// <summary>What the positions of a formation give to those who stand there, and the fixed chances of a fight.</summary>
public sealed class CFightConfig
{
    public const float CounterChance = 0.3f;

    /// <summary>Each hit is multiplied by a random factor between these two.</summary>
    public const float MinAttackRandom = 0.9f;
    public const float MAxAttackRandom = 1.1f;

    /// <summary>A boss counts for this many enemies of a stage.</summary>
    public const int CountBossEnemiesValue = 10;

    /// <summary>The best rating of a stage is only for parties up to this size.</summary>
    public const int MaxCountHeroesForMaxStars = 2;

    public readonly CAttribute[] frontBonus =
    [
        new(EAttributeId.DefensePercent, 0.2f),
        new(EAttributeId.ResistancePercent, 0.2f),
    ];

    public readonly CAttribute[] flankBonus =
    [
        new(EAttributeId.DamagePercent, 0.1f),
        new(EAttributeId.CritDamage, 0.1f),
        new(EAttributeId.CritChance, 0.05f),
    ];

    public readonly CAttribute[] backBonus = [new(EAttributeId.AccuracyPercent, 0.2f)];
}
