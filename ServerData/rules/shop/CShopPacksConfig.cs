namespace ServerData;

/// <summary>The variants of the starter packs, and the periods of the timed packs.</summary>
public sealed class CShopPacksConfig
{
}
