/*
 * Describes a price of one currency and amount, often one part of a CCombinedPrice.
 */
namespace ServerData;

public sealed class CCurrencyPrice(SCurrency currency) : IPrice
{
    public SCurrency Currency { get; } = currency;
}
