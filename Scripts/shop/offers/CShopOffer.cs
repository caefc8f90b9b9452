using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>One thing on a tab of the shop, with its price and what it brings.</summary>
public sealed class CShopOffer
{
    /// <summary>Paid and handed out.</summary>
    public readonly CEvent OnBuySuccess = new();

    private CShopOfferConfig config = null!;
    private CShopTabContent? shopTab;
    private CShopSales sales = null!;
    private CAnalytics analytics = null!;

    public IPrice Price { get; private set; } = null!;
    public IReward Reward { get; private set; } = null!;
    public EShopOfferId Id => config.Id;
    public Sprite Icon => config.Icon;
    public bool ShowItemDecorBg => config.ShowItemDecorBg;
    public bool ShowValue => config.ShowValue;

    public string GetPriceText(CCurrencyConfig.ESize currencyIconSize) => Price.GetPriceText(currencyIconSize);

    public bool CanBeBought() => Price.CanBeBought();

    public void SetRewardVfxStartPosition(Transform? transform) => (Reward as ISetVfxPosition)?.SetVfxStartPosition(transform);

    /// <summary>The price has been paid.</summary>
    public void Buy()
    {
        sales.HandOut(Id, Reward, () => shopTab?.Refresh());
        analytics.LogShopPurchase(config);
        OnBuySuccess.Invoke();
    }

    /// <param name="shopTab">Shows after the purchase what the player can still pay.</param>
    /// <param name="rules">For an offer that is not on sale; otherwise they follow from its id.</param>
    private void Ctor(
        CShopOfferConfig config, CShopSales sales, CAnalytics analytics, IPrice.Factory priceFactory, IReward.Factory rewardFactory,
        CShopTabContent? shopTab = null, ServerData.CShopOfferConfig? rules = null)
    {
        this.config = config;
        this.shopTab = shopTab;
        this.sales = sales;
        this.analytics = analytics;
        Price = priceFactory.Create((rules ?? config.ServerConfig).Price);
        Reward = rewardFactory.Create((rules ?? config.ServerConfig).Reward);
    }
}
