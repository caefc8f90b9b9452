using Engine;

namespace Client;

/// <summary>Where an offer of the shop is paid.</summary>
public abstract class CShopItemPrice : Component
{
    protected CShopOffer ShopOffer { get; private set; } = null!;

    public virtual void Init(CShopOffer shopOffer) => ShopOffer = shopOffer;

    /// <summary>Whether the player can pay may have changed.</summary>
    public abstract void Refresh();

    /// <param name="isEnable">True gives the normal look.</param>
    public virtual void SetGrayscaleBuyButton(bool isEnable)
    {
    }
}

/// <summary>Paid on a button that the price stands on.</summary>
public class CShopItemCurrencyPrice : CShopItemPrice
{
    [Authored] protected CBuyButton buyButton = null!;

    /// <summary>How much more the crossed-out price is.</summary>
    [Authored] private SceneObject? valueBgGo;

    [Authored] private Label? valueText;

    public override void Init(CShopOffer shopOffer)
    {
        base.Init(shopOffer);
        buyButton.SetBuyText("");
        buyButton.SetSuccessfulBuyAction(shopOffer.Buy);

        // Without the store nobody knows what things cost.
        var money = shopOffer.ShowValue && shopOffer.Price.CanBeBought() ? shopOffer.Price as CRealMoneyPrice : null;
        valueBgGo?.SetActive(money != null);
        if (valueText != null && money != null)
            valueText.Text = money.GetFakePriceValueText();
        Refresh();
    }

    public override void Refresh() => buyButton.SetPrice(ShopOffer.Price, CAnalytics.ECurrencyChangedSource.Shop);

    public override void SetGrayscaleBuyButton(bool isEnable) => buyButton.SetGrayscaleButton(isEnable);
}

/// <summary>Paid with money.</summary>
public sealed class CShopItemRealMoneyPrice : CShopItemCurrencyPrice
{
    /// <param name="onFailed">Runs in place of the purchase when the condition does not hold.</param>
    public void OverrideCanBuyOffer(Func<bool> buyCondition, Action? onFailed) => buyButton.SetBuyCondition(buyCondition, onFailed);
}
