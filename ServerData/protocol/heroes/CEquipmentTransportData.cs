/*
 * Keeps a hero's equipment as nine named slots instead of a list, so each item is reached by its
 * property. It is built either from nine finished items or from a function that makes one item for
 * a given type.
 */
namespace ServerData;

/// <summary>The nine items that a hero wears.</summary>
public sealed class CEquipmentTransportData(
    CItemTransportData weapon, CItemTransportData offhand, CItemTransportData helmet, CItemTransportData armor,
    CItemTransportData pants, CItemTransportData boots, CItemTransportData gloves, CItemTransportData ring,
    CItemTransportData amulet)
{
    /// <summary>
    /// Calls the function once per slot, in the order of the main constructor's parameters. They
    /// all share one type, so two swapped lines would still compile and put, say, a ring into the
    /// Gloves slot.
    /// </summary>
    public CEquipmentTransportData(Func<EItemType, CItemTransportData> create) : this(
        create(EItemType.Weapon), create(EItemType.Offhand), create(EItemType.Helmet), create(EItemType.Armor), create(EItemType.Pants),
        create(EItemType.Boots), create(EItemType.Gloves), create(EItemType.Ring), create(EItemType.Amulet))
    {
    }

    public CItemTransportData Weapon { get; private set; } = weapon;
    public CItemTransportData Offhand { get; private set; } = offhand;
    public CItemTransportData Helmet { get; private set; } = helmet;
    public CItemTransportData Armor { get; private set; } = armor;
    public CItemTransportData Pants { get; private set; } = pants;
    public CItemTransportData Boots { get; private set; } = boots;
    public CItemTransportData Gloves { get; private set; } = gloves;
    public CItemTransportData Ring { get; private set; } = ring;
    public CItemTransportData Amulet { get; private set; } = amulet;
}
