namespace ServerData;

/// <summary>How often the player has used a free price today.</summary>
public sealed class CDailyFreePriceTransportData(EFreePriceId priceId, int count)
{
    public EFreePriceId PriceId { get; private set; } = priceId;
    public int Count { get; private set; } = count;
}
