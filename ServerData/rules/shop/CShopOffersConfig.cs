namespace ServerData;

/// <summary>What the shop sells, by tab.</summary>
public sealed class CShopOffersConfig
{
}
