namespace ServerData;

/// <summary>The scrolls with their prices and chances.</summary>
public sealed class CScrollsConfig
{
}
