namespace ServerData;

/// <summary>How often a free price can still be used today.</summary>
public sealed class CDailyFreePriceTransportData(EFreePriceId priceId, int count)
{
    public EFreePriceId PriceId { get; private set; } = priceId;
    public int Count { get; private set; } = count;
}
