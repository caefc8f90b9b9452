namespace ServerData;

/// <summary>
/// A line of the hero table. It names only what makes the hero special: a stat that is left out has the coefficient of the
/// rarity, and an item has that of the hero's own stat.
/// </summary>
internal sealed class CHeroRow(EHeroId id, EFactionId faction, EHeroRarity rarity, EAffinity affinity, EHeroRole role)
{
    public required ESkillId[] Skills { get; init; }

    public bool IsBoss { get; init; }
    public int MinPlayerLevel { get; init; } = 1;

    /// <summary>The coefficient of all stats that are not named.</summary>
    public float Base { get; init; } = rarity switch
    {
        EHeroRarity.Uncommon => 1.1f,
        EHeroRarity.Rare => 1.2f,
        EHeroRarity.Epic => 1.3f,
        EHeroRarity.Legendary => 1.4f,
        _ => 1,
    };

    public float? Health { get; init; }
    public float? Damage { get; init; }
    public float? Defense { get; init; }
    public float? CritChance { get; init; }
    public float? CritDamage { get; init; }
    public float? Speed { get; init; }
    public float? Accuracy { get; init; }
    public float? Resistance { get; init; }

    // Health and damage multiply with each level, so a stronger growth would run away; the other stats grow in proportion.
    public float HealthScale { get; init; } = 1;
    public float DamageScale { get; init; } = 1;

    public required EAttributeId Offhand { get; init; }
    public float? OffhandCoef { get; init; }
    public float? OffhandScale { get; init; }

    public float? Weapon { get; init; }
    public float? Helmet { get; init; }
    public float? Armor { get; init; }
    public float? Pants { get; init; }
    public float? Boots { get; init; }
    public float? Gloves { get; init; }
    public float? Ring { get; init; }

    public CHeroConfig Create() => new(
        id,
        faction,
        rarity,
        affinity,
        role,
        IsBoss,
        health: new CValueCoef(Health ?? Base, HealthScale),
        damage: new CValueCoef(Damage ?? Base, DamageScale),
        defense: Even(Defense ?? Base),
        critChance: Even(CritChance ?? Base),
        critDamage: Even(CritDamage ?? Base),
        speed: Even(Speed ?? Base),
        accuracy: Even(Accuracy ?? Base),
        resistance: Even(Resistance ?? Base),
        CreateEquipment(),
        Skills,
        MinPlayerLevel);

    private static CValueCoef Even(float coef) => new(coef, coef);

    private CEquipmentConfig CreateEquipment() => new(
        new CWeaponItemConfig(new CValueCoef(Weapon ?? Damage ?? Base, 1)),
        CreateOffhand(),
        new CHelmetItemConfig(Even(Helmet ?? Resistance ?? Base)),
        new CArmorItemConfig(new CValueCoef(Armor ?? Health ?? Base, 1)),
        new CPantsItemConfig(Even(Pants ?? Defense ?? Base)),
        new CBootsItemConfig(Even(Boots ?? Speed ?? Base)),
        new CGlovesItemConfig(Even(Gloves ?? CritDamage ?? Base)),
        new CRingItemConfig(Even(Ring ?? CritChance ?? Base)),
        new CAmuletItemConfig(Even(Accuracy ?? Base)));

    private COffhandItemConfig CreateOffhand()
    {
        var coef = OffhandCoef ?? Base;
        var isMultiplied = Offhand is EAttributeId.Health or EAttributeId.Damage;
        return new COffhandItemConfig(Offhand, new CValueCoef(coef, OffhandScale ?? (isMultiplied ? 1 : coef)));
    }
}
