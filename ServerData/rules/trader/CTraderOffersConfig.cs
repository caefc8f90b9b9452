namespace ServerData;

/// <summary>What the trader may offer, and the draw that picks from it.</summary>
public sealed class CTraderOffersConfig
{
}
