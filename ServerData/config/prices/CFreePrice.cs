namespace ServerData;

/// <summary>Costs nothing, but only so many times a day.</summary>
public sealed class CFreePrice(EFreePriceId id, int maxCountPerDay) : IPrice
{
    public EFreePriceId Id { get; } = id;
    public int MaxCountPerDay { get; } = maxCountPerDay;
}
