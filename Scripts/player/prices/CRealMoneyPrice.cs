using System.Globalization;
using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Paid in the store. What a price point costs depends on the player's tier.</summary>
public sealed class CRealMoneyPrice(ServerData.CRealMoneyPrice serverPrice, CQrPurchasing purchasing, CQrTranslation translation, CPlayer player) : IPrice
{
    public EProductId PriceProduct => GetProduct(serverPrice.Price);
    public string PriceProductStoreId => GetStoreId(PriceProduct);

    public void TryPay(Transform? priceVfxStartPosition, CAnalytics.ECurrencyChangedSource spendLocation, Action? onSuccess, Action? onFail)
    {
        if (purchasing.GetProductMetadata(PriceProductStoreId) != null)
            purchasing.BuyProduct(serverPrice.OfferId, PriceProduct, onSuccess, onFail);
        else
            onFail?.Invoke();
    }

    public string GetPriceText(CCurrencyConfig.ESize currencyIconSize) =>
        purchasing.IsInitialized ? GetLocalizedPriceString() : translation.GetText("Purchasing.Price.Offline");

    public bool CanBeBought() => purchasing.IsInitialized;

    public int GetPriceHcValue() => 0;

    /// <summary>As the store writes it; empty for a product that it does not sell.</summary>
    public string GetLocalizedPriceString() => purchasing.GetProductMetadata(PriceProductStoreId)?.LocalizedPriceString ?? "";

    /// <summary>The higher price that is shown crossed out, with the currency sign where the store puts it.</summary>
    public string GetFakePrice()
    {
        if (serverPrice.FakePrice == EInAppPrice.None)
            return "Fake price is not set!";

        var storeId = GetStoreId(GetProduct(serverPrice.FakePrice));
        if (purchasing.GetProductMetadata(storeId) == null)
            return translation.GetText("Purchasing.Price.Unknown");

        var value = purchasing.GetProductPrice(storeId);
        if (CPlatform.IsStandalone)
            value /= 100;                                       // the store of the desktop counts in cents
        var number = value.ToString("0.##", CultureInfo.CurrentCulture);
        var (sign, isAfter) = GetCurrencySign();
        return isAfter ? number + sign : sign + number;
    }

    /// <summary>How much more the crossed-out price is.</summary>
    public float GetIncreaseFakePrice() =>
        purchasing.GetProductPrice(GetStoreId(GetProduct(serverPrice.FakePrice))) / purchasing.GetProductPrice(PriceProductStoreId);

    /// <summary>The same in tens of per cent.</summary>
    public string GetFakePriceValueText() =>
        $"{CFormatter.GetNumberShort((long)MathF.Round(GetIncreaseFakePrice() * 10) * 10)}% {translation.GetText("Value")}";

    private static string GetStoreId(EProductId product) => CGameValuesConfig.Products.GetProduct(product).StoreId;

    private EProductId GetProduct(EInAppPrice price) => CGameValuesConfig.ContextualPricingConfig.GetProduct(price, player.BaseInfo.PricingTier);

    private (string Sign, bool IsAfter) GetCurrencySign()
    {
        var price = string.Concat(GetLocalizedPriceString().Where(c => !char.IsWhiteSpace(c)));
        if (price.Length == 0)
            return ("", false);

        // Not every country writes 0 to 9.
        return char.IsDigit(price[0])
            ? (price[(Array.FindLastIndex(price.ToCharArray(), char.IsDigit) + 1)..], true)
            : (string.Concat(price.TakeWhile(c => !char.IsDigit(c))), false);
    }
}
