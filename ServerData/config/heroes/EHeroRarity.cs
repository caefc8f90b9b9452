/*
 * Ranks heroes by rarity. CHeroesConfig casts the number to the starting rank, so Epic starts at
 * rank 4.
 */
namespace ServerData;

public enum EHeroRarity
{
    None = 0,
    Common = 1,
    Uncommon = 2,
    Rare = 3,
    Epic = 4,
    Legendary = 5,
}
