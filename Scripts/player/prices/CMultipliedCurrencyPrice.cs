/*
 * Charges a currency price times a multiplier in a single payment, so the player pays for the
 * whole quantity or for nothing. Text, check and payment share the amount worked out at creation.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>The price of several things at once.</summary>
public sealed class CMultipliedCurrencyPrice(CCurrencyPrice price, int multiplier, CPlayer player, CCurrencyConfigManager currencyManager, IShortageMenus? menus = null) : IPrice
{
    /// <summary>
    /// A price of 20 with multiplier 5 becomes 100. It is computed once, so another quantity needs
    /// a new object.
    /// </summary>
    private readonly SCurrency multipliedCurrency = new(price.Currency.Id, price.Currency.Value * multiplier);

    public void TryPay(Transform? priceVfxStartPosition, CAnalytics.ECurrencyChangedSource spendLocation, Action? onSuccess, Action? onFail)
    {
        if (player.PlayerCurrencies.TryToSpendCurrency(multipliedCurrency, priceVfxStartPosition, null, spendLocation))
        {
            onSuccess?.Invoke();
            return;
        }

        // Shortfall and source menu come from the shared helpers.
        menus?.OpenNotEnoughCurrencyMenu(CCurrencyPrices.GetShortfall(player, multipliedCurrency), CCurrencyPrices.GetSourceMenu(spendLocation), false);
        onFail?.Invoke();
    }

    public string GetPriceText(CCurrencyConfig.ESize currencyIconSize) => CCurrencyPrices.GetText(currencyManager, multipliedCurrency, currencyIconSize);

    public bool CanBeBought() => player.PlayerCurrencies.HasEnoughCurrencies([multipliedCurrency]);

    public int GetPriceHcValue() => multipliedCurrency.Value;
}
