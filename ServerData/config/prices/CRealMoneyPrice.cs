namespace ServerData;

public sealed class CRealMoneyPrice(EInAppPrice price, EInAppPrice fakePrice = EInAppPrice.None) : IPrice, ISetOfferId
{
    public EInAppPrice Price { get; } = price;

    /// <summary>The higher price that is shown crossed out beside it.</summary>
    public EInAppPrice FakePrice { get; } = fakePrice;

    public EShopOfferId OfferId { get; set; }
}
