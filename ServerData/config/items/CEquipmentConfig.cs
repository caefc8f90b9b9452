/*
 * Bundles one item config for each equipment slot and finds it by slot type. Each constructor
 * parameter has a class of its own, so the compiler rejects items given in the wrong order. A new
 * slot needs a parameter, a property and a case in GetItemConfig, whose default would otherwise
 * return null for it without an error.
 */
namespace ServerData;

/// <summary>The nine items of a hero.</summary>
public sealed class CEquipmentConfig(
    CWeaponItemConfig weapon,
    COffhandItemConfig offhand,
    CHelmetItemConfig helmet,
    CArmorItemConfig armor,
    CPantsItemConfig pants,
    CBootsItemConfig boots,
    CGlovesItemConfig gloves,
    CRingItemConfig ring,
    CAmuletItemConfig amulet)
{
    public CWeaponItemConfig Weapon { get; } = weapon;
    /// <summary>
    /// Its class leaves the attribute open, so read PrimaryAttributeId instead of assuming one.
    /// </summary>
    public COffhandItemConfig Offhand { get; } = offhand;
    public CHelmetItemConfig Helmet { get; } = helmet;
    public CArmorItemConfig Armor { get; } = armor;
    public CPantsItemConfig Pants { get; } = pants;
    public CBootsItemConfig Boots { get; } = boots;
    public CGlovesItemConfig Gloves { get; } = gloves;
    public CRingItemConfig Ring { get; } = ring;
    public CAmuletItemConfig Amulet { get; } = amulet;

    /// <summary>Null for <see cref="EItemType.None"/>.</summary>
    public CItemConfig? GetItemConfig(EItemType itemType) => itemType switch
    {
        EItemType.Weapon => Weapon,
        EItemType.Offhand => Offhand,
        EItemType.Helmet => Helmet,
        EItemType.Armor => Armor,
        EItemType.Pants => Pants,
        EItemType.Boots => Boots,
        EItemType.Gloves => Gloves,
        EItemType.Ring => Ring,
        EItemType.Amulet => Amulet,
        _ => null,
    };
}
