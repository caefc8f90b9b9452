namespace ServerData;

/// <summary>The nine slots of a hero's equipment.</summary>
public enum EItemType
{
    None = 0,
    Weapon = 1,
    Offhand = 2,
    Helmet = 3,
    Armor = 4,
    Pants = 5,
    Boots = 6,
    Gloves = 7,
    Ring = 8,
    Amulet = 9,
}
