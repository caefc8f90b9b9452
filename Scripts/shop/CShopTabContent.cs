using System.Collections;
using System.Numerics;
using Engine;
using ServerData;
using VornEngine;
using static ServerData.EShopOfferId;

namespace Client;

/// <summary>The offers of one tab. They are there only while the shop is open on it.</summary>
public sealed class CShopTabContent : CTabContent
{
    private static readonly Vector3 Attention = new(0.07f, 0.07f, 0);

    private CShopItem.Factory shopItemFactory = null!;
    private CPlayer player = null!;
    private CShopMenu shopMenu = null!;
    private CShopItem[] shopItems = [];

    [Authored] private EShopTab shopTab;
    [Authored] private Transform shopItemsRoot = null!;

    public void SetDependencies(CShopMenu shopMenu) => this.shopMenu = shopMenu;

    /// <summary>Draws attention to the offer that sells this, once the shop stands still.</summary>
    public void ScrollTo(ECurrencyId currency)
    {
        if (Array.Find(shopItems, item => item.ShopOffer.Reward is CCurrencyReward reward && reward.Currency.Id == currency) is { } wanted)
            Run(DrawAttention(wanted));
    }

    /// <summary>Whether the player can pay may have changed.</summary>
    public override void Refresh()
    {
        base.Refresh();
        foreach (var item in shopItems)
            item.Refresh();
    }

    protected override void OnOpenEnd()
    {
        base.OnOpenEnd();
        if (!shopMenu.IsActive)
            return;

        shopItems = shopItemFactory.Create(GetOffers(), this, shopItemsRoot);
        foreach (var item in shopItems)
            item.SetupDependencies(shopMenu);
        Refresh();
    }

    protected override void OnCloseEnd()
    {
        base.OnCloseEnd();
        foreach (var item in shopItems)
            Objects.Destroy(item.Object);
        shopItems = [];
    }

    private List<EShopOfferId> GetOffers()
    {
        var offers = CGameValuesConfig.ShopOffers.GetShopTabOffers(shopTab).ToList();

        // The gift of the day hides somewhere else each time, but never at the end.
        if (offers.Remove(CrystalShop_FreeGold))
            offers.Insert(SharedRandom.Range(0, CMath.Max(offers.Count, 1)), CrystalShop_FreeGold);

        // Until it is bought, the promotional pack stands in the place of the weekly one.
        offers.Remove(player.PlayerPurchases.IsPromotionalWeeklyPackPurchased ? SpecialShop_PromotionalWeeklyPack : SpecialShop_WeeklyPack);
        return offers;
    }

    private IEnumerator DrawAttention(CShopItem item)
    {
        while (shopMenu.MenuState != EMenuState.Opened)
            yield return null;
        if (Array.IndexOf(shopItems, item) >= 0)
            Tweens.Punch(item.Transform, Attention, 0.6f);
    }

    private void Ctor(CShopItem.Factory shopItemFactory, CPlayer player)
    {
        this.shopItemFactory = shopItemFactory;
        this.player = player;
    }
}
