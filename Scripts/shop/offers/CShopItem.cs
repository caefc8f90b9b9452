/*
 * Makes and fills the entries of the shop. Factory looks up the config, makes the offer,
 * instantiates the prefab that the config names and calls Init, which fills name, picture and
 * amount and hands the offer to the price part. SetupDependencies is a step of its own that the
 * factory does not take, so ShopMenu is null until someone calls it. Refresh concerns the price
 * part alone.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Shows an offer of the shop. A click on its picture tells what it is good for.</summary>
public class CShopItem : Component
{
    [Authored] protected Label ItemName = null!;

    /// <summary>Rays behind the picture.</summary>
    [Authored] private SceneObject? itemDecorImage;

    [Authored] private Image? itemIcon;
    [Authored] private Label? itemAmount;
    [Authored] private Button? infoButton;

    private CPersistentMenuManager persistentMenuManager = null!;

    public CShopOffer ShopOffer { get; private set; } = null!;

    /// <summary>Lies in the item, whatever kind it is.</summary>
    protected CShopItemPrice ItemPrice { get; private set; } = null!;

    protected CShopMenu ShopMenu { get; private set; } = null!;
    protected CQrTranslation Translation { get; private set; } = null!;

    /// <summary>
    /// The price part is looked up among the children and used at the end, so each item prefab
    /// needs one. The picture and the amount are optional and are skipped when the prefab has none.
    /// </summary>
    public virtual CShopItem Init(CShopOffer shopOffer)
    {
        (ShopOffer, ItemPrice) = (shopOffer, Object.GetInChildren<CShopItemPrice>()!);
        ItemName.Text = Translation.GetShopOfferName(shopOffer);
        itemDecorImage?.SetActive(shopOffer.ShowItemDecorBg);
        if (itemIcon != null)
        {
            itemIcon.Sprite = shopOffer.Icon;
            shopOffer.SetRewardVfxStartPosition(itemIcon.Transform);
        }
        // An amount of 0, or a reward that is no currency, leaves the label with the text it
        // already has.
        if (itemAmount != null && shopOffer.Reward is CCurrencyReward { Currency.Value: > 0 } reward)
            itemAmount.Text = CFormatter.GetNumberShort(reward.Currency.Value);
        ItemPrice.Init(shopOffer);
        return this;
    }

    /// <summary>Whether the player can pay may have changed.</summary>
    public virtual void Refresh() => ItemPrice.Refresh();

    public virtual void SetupDependencies(CShopMenu shopMenu) => ShopMenu = shopMenu;

    private void ShowInfo()
    {
        // Rewards other than a positive amount of a currency have no explanation here, so the
        // click does nothing.
        if (ShopOffer.Reward is not CCurrencyReward { Currency.Value: > 0 } reward)
            return;

        if (reward.IsAmbrosiaCurrency(out var rank))
            persistentMenuManager.ShowAmbrosiaCurrencyInfoMenu(reward.Currency.Id, rank);
        else
            persistentMenuManager.ShowCurrencyInfoMenu(reward.Currency.Id);
    }

    private void Ctor(CQrTranslation translation, CPersistentMenuManager persistentMenuManager)
    {
        Translation = translation;
        this.persistentMenuManager = persistentMenuManager;
        if (infoButton != null)
            Listen(infoButton.Click, ShowInfo);
    }

    /// <summary>Makes the items of the offers that the player may see already.</summary>
    public sealed class Factory(Container container, CShopOfferConfigManager shopOfferConfigManager, CPlayer player)
    {
        /// <summary>
        /// Offers for which Create gives null drop out through OfType; the rest keep the order of
        /// the ids.
        /// </summary>
        public CShopItem[] Create(IEnumerable<EShopOfferId> shopOfferIds, CShopTabContent shopTabContent, Transform root) =>
            [.. shopOfferIds.Select(id => Create(id, shopTabContent, root)).OfType<CShopItem>()];

        /// <summary>None for an offer that a higher level brings.</summary>
        public CShopItem? Create(EShopOfferId shopOfferId, CShopTabContent shopTabContent, Transform root)
        {
            var config = shopOfferConfigManager.GetConfig(shopOfferId);
            // A missing config makes the left side null, which differs from true as well, so an id
            // without a config is skipped just like a locked offer.
            if (config?.IsUnlock(player) != true)
                return null;

            var offer = container.Make<CShopOffer>(config, shopTabContent);
            var item = container.Instantiate(config.ShopItemPrefab, root);
            item.Object.Name = shopOfferId.ToString();
            return item.Init(offer);
        }
    }
}
