namespace ServerData;

/// <summary>The tabs of the shop.</summary>
public enum EShopTab
{
    None = 0,
    CrystalShop = 1,
    CrystalPacks = 2,
    BattlePass = 3,
    SpecialShop = 4,
}
