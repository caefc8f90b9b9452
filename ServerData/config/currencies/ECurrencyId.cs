namespace ServerData;

/// <summary>
/// Everything that a player can own an amount of. <see cref="Hc"/> is the hard currency that the others are exchanged against.
/// A new one also gets a look in <c>Content/Configs/Currencies.xml</c> and a name in the texts; tests tell what is missing.
/// </summary>
public enum ECurrencyId
{
    None = 0,
    Gold = 1,
    HeroXp = 2,
    Energy = 3,
    ScrollCommon = 4,
    ScrollUncommon = 5,
    ScrollRare = 6,
    ScrollEpic = 7,
    HeroXpPotion = 8,
    Hc = 9,
    PlayerXp = 10,
    IngotWeapon = 11,
    IngotOffhand = 12,
    IngotHelmet = 13,
    IngotArmor = 14,
    IngotPants = 15,
    IngotBoots = 16,
    IngotGloves = 17,
    IngotRing = 18,
    IngotAmulet = 19,
    IngotRandom = 20,
    HeroXpNectar = 21,
    Ambrosia3Rank = 22,
    Ambrosia4Rank = 23,
    Ambrosia5Rank = 24,
    MultiBattle = 25,
    Ore = 26,
    RespectPoint = 27,
    Ambrosia2Rank = 28,
    HeroPassPoint = 29,
    LeaguePassPoint = 30,
    ArenaEnergy = 31,
    LeaguePoints = 32,
}
