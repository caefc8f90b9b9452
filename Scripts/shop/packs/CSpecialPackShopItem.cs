using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>A pack of the week or of the month. Once it is bought, it tells when it can be bought again.</summary>
public sealed class CSpecialPackShopItem : CShopItem
{
    private const float SecondsToSeeRewards = 1.2f;

    private CPlayer player = null!;
    private bool isOnSale;

    /// <summary>As many as the largest pack brings.</summary>
    [Authored] private CShopPackRewardContainer[] rewardContainers = [];

    [Authored] private CRefreshTimeCounter refreshTimeCounter = null!;
    [Authored] private Label fakePriceText = null!;
    [Authored] private CShopItemRealMoneyPrice priceButton = null!;
    [Authored] private SceneObject valueBgRoot = null!;

    /// <summary>A new connection brings a new one.</summary>
    private CShopPack Pack => player.ShopPacksManager.FindPack(ShopOffer.Id)!;

    private long RemainingTime => (Pack as CRepeatedPack)?.RemainingTimeToPurchase ?? 0;

    public override CShopItem Init(CShopOffer shopOffer)
    {
        base.Init(shopOffer);
        var rewards = ((CMultipleReward)shopOffer.Reward).Rewards;
        for (var i = 0; i < rewardContainers.Length; i++)
            rewardContainers[i].Setup(rewards.ElementAtOrDefault(i));
        if (shopOffer.Price is CRealMoneyPrice price)
            fakePriceText.Text = price.GetFakePrice();
        priceButton.OverrideCanBuyOffer(CanPurchase, null);
        Listen(shopOffer.OnBuySuccess, ShowWhatFollows);
        refreshTimeCounter.Init("RefreshTime", () => CFormatter.FormatTime(RemainingTime), () => RemainingTime > 0 && !CanPurchase());
        return this;
    }

    public override void Refresh()
    {
        base.Refresh();
        isOnSale = CanPurchase();
        ItemPrice.SetGrayscaleBuyButton(isOnSale);
        valueBgRoot.SetActive(isOnSale);
        refreshTimeCounter.Refresh();
    }

    protected override void OnUpdate()
    {
        // A week or a month can end while the player looks.
        if (isOnSale != CanPurchase())
            Refresh();
    }

    private bool CanPurchase() => Pack.CanPurchase();

    /// <summary>The promotional pack makes room for the weekly one, once its rewards have flown away.</summary>
    private void ShowWhatFollows()
    {
        if (ShopOffer.Id == EShopOfferId.SpecialShop_PromotionalWeeklyPack)
            this.Timer(ShopMenu.RebuildCurrentTab, SecondsToSeeRewards);
    }

    private void Ctor(CPlayer player) => this.player = player;
}
