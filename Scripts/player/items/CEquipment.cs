/*
 * Builds the nine items of a hero from saved data and their matching configs, and adds up their
 * stats. Items collects the current properties into a new array at each access, so GetAttribute
 * sees a replaced item at once and gives 0 when no item has the stat.
 */
using ServerData;

namespace Client;

/// <summary>What one hero wears.</summary>
public sealed class CEquipment
{
    public CEquipment(
        CEquipmentTransportData data, CEquipmentConfig config, CPlayer player, CHero hero, CServerHits serverHits, CAnalytics analytics)
    {
        Weapon = New(data.Weapon, config.Weapon);
        Offhand = New(data.Offhand, config.Offhand);
        Helmet = New(data.Helmet, config.Helmet);
        Armor = New(data.Armor, config.Armor);
        Pants = New(data.Pants, config.Pants);
        Boots = New(data.Boots, config.Boots);
        Gloves = New(data.Gloves, config.Gloves);
        Ring = New(data.Ring, config.Ring);
        Amulet = New(data.Amulet, config.Amulet);

        // Each item gets the same player, hero and server access, because an item upgrades itself:
        // it pays from the player's currencies and names the hero in its request.
        CItem New(CItemTransportData item, CItemConfig itemConfig) => new(item, itemConfig, player, hero, serverHits, analytics);
    }

    public CItem Weapon { get; set; }
    public CItem Offhand { get; set; }
    public CItem Helmet { get; set; }
    public CItem Armor { get; set; }
    public CItem Pants { get; set; }
    public CItem Boots { get; set; }
    public CItem Gloves { get; set; }
    public CItem Ring { get; set; }
    public CItem Amulet { get; set; }

    /// <summary>In the order of <see cref="EItemType"/>.</summary>
    public CItem[] Items => [Weapon, Offhand, Helmet, Armor, Pants, Boots, Gloves, Ring, Amulet];

    /// <summary>What all items together add to one stat.</summary>
    public CAttribute GetAttribute(EAttributeId id) =>
        new(id, Items.Select(item => item.Attribute).Where(attribute => attribute.Id == id).Sum(attribute => attribute.Value));
}
