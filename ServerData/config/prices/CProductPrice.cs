namespace ServerData;

/// <summary>Paid with one fixed product of the store.</summary>
public sealed class CProductPrice : IPrice
{
    /// <param name="shopOfferId">What a purchase of the product gives from now on.</param>
    public CProductPrice(EProductId productId, EShopOfferId shopOfferId)
    {
        ProductId = productId;
        Product.PairWithShopOffer(shopOfferId);
    }

    public EProductId ProductId { get; }

    public CProduct Product => CGameValuesConfig.Products.GetProduct(ProductId);
}
