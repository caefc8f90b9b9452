using System.Globalization;
using Newtonsoft.Json;
using ServerData;

namespace Client;

/// <summary>Which offer a product was bought for.</summary>
public sealed class CQrPurchaseProductInfo : IProjectSpecificProductInfo
{
    public EProductId productId;
    public EShopOfferId shopOfferId;

    [JsonIgnore]
    public string Purpose => ((int)shopOfferId).ToString(CultureInfo.InvariantCulture);

    /// <summary>None for a text that no such info has given to a store.</summary>
    public static EShopOfferId ReadPurpose(string? purpose) =>
        int.TryParse(purpose, NumberStyles.None, CultureInfo.InvariantCulture, out var id) && CGameValuesConfig.ShopOffers.ShopOffers.ContainsKey((EShopOfferId)id)
            ? (EShopOfferId)id
            : EShopOfferId.None;

    public bool IsValid() => productId != EProductId.None;
}
