/*
 * Holds the five rarities with their lowest rank and power factor. The constructor passes each
 * through AddRarity, which fills the dictionary for lookups and the list that keeps the order.
 */
namespace ServerData;

public sealed class CRaritiesConfig
{
    private readonly Dictionary<EHeroRarity, CRarityConfig> rarityDictionary = [];
    private readonly List<EHeroRarity> rarities = [];

    public CRaritiesConfig()
    {
        // The ranks equal the enum's numbers, which CHeroesConfig.GetStartRankByRarity returns by
        // a cast, so both must change together.
        AddRarity(new CRarityConfig(EHeroRarity.Common, 1, 1.0f));
        AddRarity(new CRarityConfig(EHeroRarity.Uncommon, 2, 1.1f));
        AddRarity(new CRarityConfig(EHeroRarity.Rare, 3, 1.2f));
        AddRarity(new CRarityConfig(EHeroRarity.Epic, 4, 1.3f));
        AddRarity(new CRarityConfig(EHeroRarity.Legendary, 5, 1.4f));
    }

    /// <summary>
    /// Throws KeyNotFoundException for None, which is not added.
    /// </summary>
    public CRarityConfig GetRarityConfig(EHeroRarity rarityId) => rarityDictionary[rarityId];

    /// <summary>From common to legendary.</summary>
    public IReadOnlyList<EHeroRarity> GetAllRarities() => rarities;

    private void AddRarity(CRarityConfig rarityConfig)
    {
        rarityDictionary.Add(rarityConfig.Id, rarityConfig);
        rarities.Add(rarityConfig.Id);
    }
}
