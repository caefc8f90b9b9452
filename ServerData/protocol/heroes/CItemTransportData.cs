namespace ServerData;

/// <summary>One piece of a hero's equipment.</summary>
public sealed class CItemTransportData(EItemType type, int rank, int level)
{
    public EItemType Type { get; private set; } = type;
    public int Level { get; private set; } = level;
    public int Rank { get; private set; } = rank;
}
