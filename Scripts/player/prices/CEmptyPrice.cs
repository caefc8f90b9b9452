/*
 * Stands for nothing to pay: TryPay goes straight to onSuccess, so callers need no special case
 * for it.
 */
using Engine;

namespace Client;

public sealed class CEmptyPrice : IPrice
{
    public void TryPay(Transform? priceVfxStartPosition, CAnalytics.ECurrencyChangedSource spendLocation, Action? onSuccess, Action? onFail) => onSuccess?.Invoke();

    public string GetPriceText(CCurrencyConfig.ESize currencyIconSize) => "";

    public bool CanBeBought() => true;

    public int GetPriceHcValue() => 0;
}
