namespace ServerData;

/// <summary>
/// A line of the hero table. It names only what makes the hero special: a stat that is left out, and so is 0, has the
/// coefficient of the rarity, and an item has that of the hero's own stat.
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

    public float Health { get; init; }
    public float Damage { get; init; }
    public float Defense { get; init; }
    public float CritChance { get; init; }
    public float CritDamage { get; init; }
    public float Speed { get; init; }
    public float Accuracy { get; init; }
    public float Resistance { get; init; }

    // Health and damage multiply with each level, so a stronger growth would run away; the other stats grow in proportion.
    public float HealthScale { get; init; } = 1;
    public float DamageScale { get; init; } = 1;

    public required EAttributeId Offhand { get; init; }
    public float OffhandCoef { get; init; }
    public float OffhandScale { get; init; }

    public float Weapon { get; init; }
    public float Helmet { get; init; }
    public float Armor { get; init; }
    public float Pants { get; init; }
    public float Boots { get; init; }
    public float Gloves { get; init; }
    public float Ring { get; init; }

    public CHeroConfig Create() => new(
        id,
        faction,
        rarity,
        affinity,
        role,
        IsBoss,
        health: new CValueCoef(Or(Health, Base), HealthScale),
        damage: new CValueCoef(Or(Damage, Base), DamageScale),
        defense: Even(Or(Defense, Base)),
        critChance: Even(Or(CritChance, Base)),
        critDamage: Even(Or(CritDamage, Base)),
        speed: Even(Or(Speed, Base)),
        accuracy: Even(Or(Accuracy, Base)),
        resistance: Even(Or(Resistance, Base)),
        CreateEquipment(),
        Skills,
        MinPlayerLevel);

    private static float Or(float coef, float usual) => coef == 0 ? usual : coef;

    private static CValueCoef Even(float coef) => new(coef, coef);

    private CEquipmentConfig CreateEquipment() => new(
        new CWeaponItemConfig(new CValueCoef(Or(Weapon, Or(Damage, Base)), 1)),
        CreateOffhand(),
        new CHelmetItemConfig(Even(Or(Helmet, Or(Resistance, Base)))),
        new CArmorItemConfig(new CValueCoef(Or(Armor, Or(Health, Base)), 1)),
        new CPantsItemConfig(Even(Or(Pants, Or(Defense, Base)))),
        new CBootsItemConfig(Even(Or(Boots, Or(Speed, Base)))),
        new CGlovesItemConfig(Even(Or(Gloves, Or(CritDamage, Base)))),
        new CRingItemConfig(Even(Or(Ring, Or(CritChance, Base)))),
        new CAmuletItemConfig(Even(Or(Accuracy, Base))));

    private COffhandItemConfig CreateOffhand()
    {
        var coef = Or(OffhandCoef, Base);
        var isMultiplied = Offhand is EAttributeId.Health or EAttributeId.Damage;
        return new COffhandItemConfig(Offhand, new CValueCoef(coef, Or(OffhandScale, isMultiplied ? 1 : coef)));
    }
}
