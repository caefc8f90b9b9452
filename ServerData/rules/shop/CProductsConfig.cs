namespace ServerData;

/// <summary>Everything that is registered with the stores.</summary>
public sealed class CProductsConfig
{
}
