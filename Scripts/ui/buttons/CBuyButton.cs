using Engine;
using VornEngine;

namespace Client;

/// <summary>A button that a price stands on. A click pays it.</summary>
public sealed class CBuyButton : Component
{
    private IPrice? price;
    private CAnalytics.ECurrencyChangedSource priceSpendLocation;
    private Action? successfulBuyAction;
    private Func<bool>? buyCondition;
    private Action? onBuyConditionFailed;

    [Authored] private Button button = null!;

    // A word and a price share the button; one of them alone stands in the middle.
    [Authored] private Label buyText = null!;
    [Authored] private Label centeredBuyText = null!;
    [Authored] private Label priceText = null!;
    [Authored] private Label centeredPriceText = null!;

    [Authored] private Image buttonImage = null!;
    [Authored] private Material grayscaleMaterial = null!;

    /// <summary>Of prices that the player cannot pay; the usual red would vanish on some buttons.</summary>
    [Authored] private Color insufficientColor = CCurrencyConfig.InsufficientAmountTextColor;

    /// <summary>The colour tells whether the player can pay now. Call it again when that may have changed.</summary>
    /// <param name="spendLocation">What the player pays for.</param>
    public void SetPrice(IPrice price, CAnalytics.ECurrencyChangedSource spendLocation)
    {
        this.price = price;
        priceSpendLocation = spendLocation;
        priceText.Text = centeredPriceText.Text = price.GetPriceText(CCurrencyConfig.ESize.M);
        priceText.Color = centeredPriceText.Color = price is CFreePrice || price.CanBeBought() ? Color.White : insufficientColor;
        SetPriceTextVisible(priceText.Text.Length > 0);
    }

    public void SetBuyText(string text) => buyText.Text = centeredBuyText.Text = text;

    /// <summary>For something else than the price, such as a video and how many are left.</summary>
    public void OverrideCenteredPriceText(string text) => centeredPriceText.Text = text;

    public void SetPriceTextVisible(bool visible)
    {
        var hasBuyText = buyText.Text.Length > 0;
        buyText.Object.SetActive(visible && hasBuyText);
        priceText.Object.SetActive(visible && hasBuyText);
        centeredBuyText.Object.SetActive(!visible && hasBuyText);
        centeredPriceText.Object.SetActive(visible && !hasBuyText);
    }

    /// <param name="onFailed">Runs in place of the purchase when the condition does not hold.</param>
    public void SetBuyCondition(Func<bool>? condition, Action? onFailed)
    {
        buyCondition = condition;
        onBuyConditionFailed = onFailed;
    }

    public void SetSuccessfulBuyAction(Action? action) => successfulBuyAction = action;

    /// <param name="isEnable">True gives the normal look.</param>
    public void SetGrayscaleButton(bool isEnable) => buttonImage.Material = isEnable ? null : grayscaleMaterial;

    /// <summary>Ends the clicks; the button stays visible.</summary>
    public void SetActive(bool isActive) => button.SetActiveBehaviour(isActive);

    private void Ctor() => Listen(button.Click, TryBuy);

    private void TryBuy()
    {
        if (buyCondition?.Invoke() == false)
            onBuyConditionFailed?.Invoke();
        else    // with the action as it is now: until money is there, the button may be gone or sell something else
            price?.TryPay(button.Transform, priceSpendLocation, successfulBuyAction, null);
    }
}
