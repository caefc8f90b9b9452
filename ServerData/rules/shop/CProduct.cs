using VornEngine;

namespace ServerData;

/// <summary>Something that is registered with the stores.</summary>
public sealed class CProduct(EProductId id, string storeId, bool isSubscription = false)
{
    public EProductId Id { get; } = id;

    /// <summary>The name by which the stores know it.</summary>
    public string StoreId { get; } = storeId;

    public bool IsSubscription { get; } = isSubscription;

    /// <summary>What the player gets when the store reports the purchase and nobody remembers its start.</summary>
    public EShopOfferId ShopOfferId { get; set; }

    public void PairWithShopOffer(EShopOfferId shopOfferId)
    {
        if (ShopOfferId != EShopOfferId.None)
            CDebug.LogWarning($"Tento CProduct jiz ma definovanou EShopOfferId: {ShopOfferId}");

        ShopOfferId = shopOfferId;
    }
}
