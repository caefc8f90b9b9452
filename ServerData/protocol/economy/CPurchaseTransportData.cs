namespace ServerData;

/// <summary>Something that the player has paid for with money.</summary>
public sealed class CPurchaseTransportData(EShopOfferId offerId)
{
    public EShopOfferId OfferId { get; private set; } = offerId;
}
