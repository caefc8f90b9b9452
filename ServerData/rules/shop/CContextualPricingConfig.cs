namespace ServerData;

/// <summary>Which store product carries a price point for a player of a price tier.</summary>
public sealed class CContextualPricingConfig
{
}
