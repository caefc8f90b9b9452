namespace ServerData;

/// <summary>A hero of a defence team.</summary>
public sealed class CArenaDefenceHeroTransportData(ECellType cellType, CHeroTransportData hero)
{
    public CHeroTransportData Hero { get; private set; } = hero;
    public ECellType CellType { get; private set; } = cellType;
}
