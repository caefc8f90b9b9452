namespace ServerData;

/// <summary>The scrolls that summon heroes.</summary>
public enum EScrollRarity
{
    None = 0,
    Common = 1,
    Uncommon = 2,
    Rare = 3,
    Epic = 4,
}
