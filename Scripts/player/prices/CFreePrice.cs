/*
 * Lets the player pay with a limited free use, which PlayerCurrencies counts under the price's Id.
 * CanBeBought only asks, while TryPay spends one and picks the callback by the result, so exactly
 * one outcome is reported.
 */
using Engine;
using ServerData;

namespace Client;

/// <summary>Costs nothing, so many times a day.</summary>
public sealed class CFreePrice(ServerData.CFreePrice serverPrice, CPlayer player, CQrTranslation translation) : IPrice
{
    public EFreePriceId Id => serverPrice.Id;

    public void TryPay(Transform? priceVfxStartPosition, CAnalytics.ECurrencyChangedSource spendLocation, Action? onSuccess, Action? onFail) =>
        (player.PlayerCurrencies.TrySpendFreePrice(Id) ? onSuccess : onFail)?.Invoke();

    public string GetPriceText(CCurrencyConfig.ESize currencyIconSize) => translation.GetText("Free").ToUpperInvariant();

    public bool CanBeBought() => player.PlayerCurrencies.CanSpendFreePrice(Id);

    public int GetPriceHcValue() => 0;
}
