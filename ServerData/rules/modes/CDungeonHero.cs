/*
 * Ties a hero's uid to a cell; SetupTransportData replaces both together, so an existing object
 * can be refilled.
 */
namespace ServerData;

/// <summary>A hero's place in a party.</summary>
public sealed class CDungeonHero(int heroUid, ECellType cell)
{
    public int HeroUid { get; private set; } = heroUid;
    public ECellType Cell { get; private set; } = cell;

    public void SetupTransportData(CDungeonHeroTransportData data) => (HeroUid, Cell) = (data.HeroUid, data.Cell);
}
