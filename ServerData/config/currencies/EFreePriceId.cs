namespace ServerData;

/// <summary>The daily counter that a free price draws on.</summary>
public enum EFreePriceId
{
    None = 0,
    CrystalShop_Gold = 1,
    ProtectArenaStreak = 2,
    TreasureMap = 3,
    GrandRitual = 4,
}
