/*
 * Charges one fixed amount of a currency to the player. Currency is read from the rules, and the
 * text, the check and the payment all use it, so they agree with each other.
 */
using Engine;
using ServerData;
using static Client.CAnalytics;

namespace Client;

public sealed class CCurrencyPrice(ServerData.CCurrencyPrice serverPrice, CPlayer player, CCurrencyConfigManager currencyManager, IShortageMenus? menus = null) : IPrice
{
    public SCurrency Currency => serverPrice.Currency;

    /// <summary>A player who lacks something is shown how to get it.</summary>
    public void TryPay(Transform? priceVfxStartPosition, ECurrencyChangedSource spendLocation, Action? onSuccess, Action? onFail)
    {
        if (player.PlayerCurrencies.TryToSpendCurrency(Currency, priceVfxStartPosition, null, spendLocation))
        {
            onSuccess?.Invoke();
            return;
        }

        // With a price of 100 and 30 in hand the menu receives -70. Where no menus were given,
        // only onFail runs.
        menus?.OpenNotEnoughCurrencyMenu(CCurrencyPrices.GetShortfall(player, Currency), GetSourceMenu(spendLocation), false);
        onFail?.Invoke();
    }

    public string GetPriceText(CCurrencyConfig.ESize currencyIconSize) => CCurrencyPrices.GetText(currencyManager, Currency, currencyIconSize);

    public bool CanBeBought() => player.PlayerCurrencies.HasEnoughCurrencies([Currency]);

    public int GetPriceHcValue() => Currency.Value;

    /// <summary>
    /// The shared mapping has no case for the arena refresh and would answer None.
    /// </summary>
    private static EMenuId GetSourceMenu(ECurrencyChangedSource spendLocation) =>
        spendLocation == ECurrencyChangedSource.ArenaRefreshEnemies ? EMenuId.ArenaEnemySelectMenu : CCurrencyPrices.GetSourceMenu(spendLocation);
}
