namespace ServerData;

/// <summary>A hero that a developer wants to have.</summary>
public sealed class CDebugHeroTransportData(EHeroId heroId, int rank, int level, bool addAllHeroes)
{
    public CDebugHeroTransportData() : this(default, 0, 0, false)
    {
    }

    public EHeroId HeroId { get; private set; } = heroId;
    public int Rank { get; private set; } = rank;
    public int Level { get; private set; } = level;

    /// <summary>Grants every hero instead of the named one.</summary>
    public bool AddAllHeroes { get; private set; } = addAllHeroes;
}
