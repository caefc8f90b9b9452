namespace ServerData;

public sealed class CRarityConfig(EHeroRarity id, int minRank, float powerCoef)
{
    public EHeroRarity Id { get; } = id;

    /// <summary>The rank that the stars of the rarity show.</summary>
    public int MinRank { get; } = minRank;

    /// <summary>Multiplies the power of a hero.</summary>
    public float PowerCoef { get; } = powerCoef;
}
