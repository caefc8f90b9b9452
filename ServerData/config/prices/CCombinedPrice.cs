namespace ServerData;

/// <summary>All of these prices are paid, one after the other. It can be paid only if each of them can.</summary>
public sealed class CCombinedPrice(IPrice[] prices) : IPrice
{
    public IPrice[] Prices { get; } = prices;
}
