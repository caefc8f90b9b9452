using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>How an offer looks in the shop. What it gives and costs stands in the rules.</summary>
public sealed class CShopOfferConfig : CConfig<EShopOfferId>
{
    /// <summary>A template.</summary>
    [Authored] private CShopItem shopItemPrefab = null!;

    [Authored] private Sprite icon = null!;

    /// <summary>Rays behind the picture.</summary>
    [Authored] private bool showItemDecorBg;

    /// <summary>How much more the crossed-out price is.</summary>
    [Authored] private bool showValue;

    public ServerData.CShopOfferConfig ServerConfig => CGameValuesConfig.ShopOffers.GetShopOfferConfig(Id)!;
    public ServerData.IPrice Price => ServerConfig.Price;
    public ServerData.IReward Reward => ServerConfig.Reward;
    public int unlockOnPlayerLevel => ServerConfig.UnlockOnPlayerLevel;
    public CShopItem ShopItemPrefab => shopItemPrefab;
    public Sprite Icon => icon;
    public bool ShowItemDecorBg => showItemDecorBg;
    public bool ShowValue => showValue;

    /// <summary>The player sees the offer.</summary>
    public bool IsUnlock(CPlayer player) => Id switch
    {
        EShopOfferId.CrystalShop_TreasureMap => player.LevelProgress.IsTreasureMapUnlocked,
        EShopOfferId.CrystalShop_RewardedVideo_Gold => player.LevelProgress.CanClaimTraderRewardedVideoReward,
        _ => player.LevelProgress.Level >= unlockOnPlayerLevel,
    };
}

public sealed class CShopOfferConfigManager : CConfigManager<EShopOfferId, CShopOfferConfig>
{
    /// <summary>None for an offer that stands on no tab of the shop.</summary>
    public Sprite? FindIcon(EShopOfferId id) => ConfigsDictionary.GetValueOrDefault(id)?.Icon;
}
