namespace ServerData;

/// <summary>The level of a starter pack on the client.</summary>
public sealed class CStarterPackLevelTransportData(EPlayerPackId packId, int level)
{
    public EPlayerPackId PackId { get; private set; } = packId;
    public int Level { get; private set; } = level;
}
