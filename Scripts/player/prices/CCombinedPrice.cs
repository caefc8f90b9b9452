/*
 * Makes each partial price payable through the factory and treats them as one. TryPay asks
 * CanBeBought for all of them before the first is touched, then pays them in the order of the
 * array.
 */
using Engine;

namespace Client;

/// <summary>Several prices that are paid one after the other. Nothing happens unless the player can pay all of them.</summary>
public sealed class CCombinedPrice(ServerData.CCombinedPrice serverPrice, IPrice.Factory priceFactory) : IPrice
{
    private readonly IPrice[] prices = Array.ConvertAll(serverPrice.Prices, priceFactory.Create);

    public void TryPay(Transform? priceVfxStartPosition, CAnalytics.ECurrencyChangedSource spendLocation, Action? onSuccess, Action? onFail)
    {
        if (CanBeBought())
            PayFrom(0);

        void PayFrom(int index)
        {
            // Each success callback starts the next price, so two prices run through index 0 and
            // 1, and index 2 ends in onSuccess.
            if (index < prices.Length)
                prices[index].TryPay(priceVfxStartPosition, spendLocation, () => PayFrom(index + 1), onFail);
            else
                onSuccess?.Invoke();
        }
    }

    public string GetPriceText(CCurrencyConfig.ESize currencyIconSize) => string.Join(' ', prices.Select(price => price.GetPriceText(currencyIconSize)));

    public bool CanBeBought() => Array.TrueForAll(prices, price => price.CanBeBought());

    public int GetPriceHcValue() => prices.OfType<CCurrencyPrice>().Sum(price => price.Currency.Value);
}
