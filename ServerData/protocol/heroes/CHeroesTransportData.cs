namespace ServerData;

/// <summary>The player's heroes, with everything that the next summon depends on.</summary>
public sealed class CHeroesTransportData(
    int generationSeed, int lastHeroUid, CHeroTransportData[] heroes, CHeroRarityRandomTransportData[]? rarityRandoms,
    bool hasSummonedEpicScroll)
{
    public int GenerationSeed { get; private set; } = generationSeed;

    /// <summary>The next new hero gets the number after it.</summary>
    public int LastHeroUid { get; set; } = lastHeroUid;

    public CHeroTransportData[] Heroes { get; private set; } = heroes;

    /// <summary>Null or empty while no scroll has been opened.</summary>
    public CHeroRarityRandomTransportData[]? RarityRandoms { get; private set; } = rarityRandoms;

    public bool HasSummonedEpicScroll { get; private set; } = hasSummonedEpicScroll;
}
