namespace ServerData;

/// <summary>A hero in a saved party.</summary>
public sealed class CDungeonHeroTransportData(int heroUid, ECellType cell)
{
    public int HeroUid { get; private set; } = heroUid;
    public ECellType Cell { get; private set; } = cell;
}
