namespace ServerData;

/// <summary>The steps of the treasure map, each with its price.</summary>
public sealed class CTreasureMapConfig
{
}
