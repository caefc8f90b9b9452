/*
 * Holds the rules of each buff in a dictionary that the constructor fills once and nothing changes
 * later. Buffs that act through an attribute are built by Raises or Lowers, the others directly as
 * a plain CBuffConfig. Readers come in through GetBuffConfig, which IsDebuff also uses.
 */
namespace ServerData;

public sealed class CBuffsConfig
{
    private readonly Dictionary<EBuffId, CBuffConfig> buffs = [];

    public CBuffsConfig()
    {
        AddBuff(new CBuffConfig(EBuffId.Bleed, isNegative: true, tickOnStart: true, stackable: true));
        AddBuff(Lowers(EBuffId.Weaken, EAttributeId.Weaken));
        AddBuff(Lowers(EBuffId.Glue, EAttributeId.Glue));
        AddBuff(new CBuffConfig(EBuffId.ForcedMovement, isNegative: true, tickOnStart: true, stackable: false));
        AddBuff(Raises(EBuffId.IncreaseDef, EAttributeId.DefensePercent));
        AddBuff(Lowers(EBuffId.DecreaseDef, EAttributeId.DefensePercent));
        AddBuff(new CBuffConfig(EBuffId.Plague, isNegative: true, tickOnStart: true, stackable: true));
        AddBuff(Raises(EBuffId.IncreaseAcc, EAttributeId.AccuracyPercent));
        AddBuff(Lowers(EBuffId.DecreaseAcc, EAttributeId.AccuracyPercent));
        AddBuff(Raises(EBuffId.IncreaseAtk, EAttributeId.DamagePercent));
        AddBuff(Lowers(EBuffId.DecreaseAtk, EAttributeId.DamagePercent));
        AddBuff(Raises(EBuffId.IncreaseSpd, EAttributeId.SpeedPercent));
        AddBuff(Lowers(EBuffId.DecreaseSpd, EAttributeId.SpeedPercent));
        AddBuff(new CBuffConfig(EBuffId.Shield, isNegative: false, tickOnStart: false, stackable: false));
        // Stun, Freeze, Glue, Weaken and HealBlock have attributes of their own, so they count as
        // attribute changes like a lowered defense.
        AddBuff(Lowers(EBuffId.Stun, EAttributeId.Stun));
        AddBuff(Lowers(EBuffId.HealBlock, EAttributeId.HealBlock));
        AddBuff(Lowers(EBuffId.HealReduction, EAttributeId.HealingPercent));
        AddBuff(new CBuffConfig(EBuffId.ContinuousHeal, isNegative: false, tickOnStart: true, stackable: true));
        AddBuff(new CBuffConfig(EBuffId.Taunt, isNegative: true, tickOnStart: true, stackable: false));
        AddBuff(Lowers(EBuffId.Freeze, EAttributeId.Freeze));
    }

    /// <summary>
    /// Throws KeyNotFoundException for an id without a row, such as None.
    /// </summary>
    public CBuffConfig GetBuffConfig(EBuffId buffId) => buffs[buffId];

    public bool IsDebuff(EBuffId buffId) => GetBuffConfig(buffId).IsNegative;

    /// <summary>
    /// The attribute carries no direction: IncreaseDef and DecreaseDef both name DefensePercent,
    /// and only IsNegative differs between their rows.
    /// </summary>
    private static CAttributeBuffConfig Raises(EBuffId id, EAttributeId attribute) =>
        new(id, isNegative: false, tickOnStart: false, stackable: false, attribute);

    private static CAttributeBuffConfig Lowers(EBuffId id, EAttributeId attribute) =>
        new(id, isNegative: true, tickOnStart: false, stackable: false, attribute);

    /// <summary>
    /// Add throws on a second row with the same id, so a duplicate stops the table from being
    /// built.
    /// </summary>
    private void AddBuff(CBuffConfig config) => buffs.Add(config.Id, config);
}
