namespace ServerData;

/// <summary>What a buff, an aura, an item or a position can change about a fighter.</summary>
public enum EAttributeId
{
    None = 0,
    Damage = 1,
    DamagePercent = 2,
    Defense = 3,
    DefensePercent = 4,
    Health = 5,
    HealthPercent = 6,
    Speed = 7,
    SpeedPercent = 8,
    CritChance = 9,
    CritDamage = 10,
    Resistance = 11,
    ResistancePercent = 12,
    Accuracy = 13,
    AccuracyPercent = 14,
    Glue = 20,
    Freeze = 21,
    Stun = 22,
    Weaken = 24,
    HealBlock = 25,
    HealingPercent = 26,
}
