namespace ServerData;

/// <summary>Lists the fixed heroes of the grand ritual, scroll by scroll.</summary>
public sealed class CGrandRitualFirstTimeSummoningBuilder(Dictionary<EScrollRarity, List<EHeroId>> firstTimeRewardedHeroes)
{
    private EScrollRarity selectedRarity;

    /// <summary>The heroes that are added next belong to this scroll.</summary>
    public CGrandRitualFirstTimeSummoningBuilder AddRaritySection(EScrollRarity scrollRarity)
    {
        firstTimeRewardedHeroes.Add(scrollRarity, []);
        selectedRarity = scrollRarity;
        return this;
    }

    public CGrandRitualFirstTimeSummoningBuilder AddHero(EHeroId heroId)
    {
        firstTimeRewardedHeroes[selectedRarity].Add(heroId);
        return this;
    }
}
