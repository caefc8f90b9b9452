/*
 * Keeps the list of owned heroes and counts newly joined ones for the battle pass.
 * SetupTransportData has to run first, since adding heroes uses the battle pass and respect levels
 * that it stores.
 */
using ServerData;

namespace Client;

/// <summary>The heroes that the player owns.</summary>
public sealed class CPlayerHeroes(CAnalytics analytics, CHero.Factory heroFactory)
{
    private CPlayerRespectLevels leagueRespectLevels = null!;
    private CBattlePass playerBattlePass = null!;

    public List<CHero> HeroesList { get; private set; } = [];

    /// <summary>The first scroll of this kind brings a hero that the rules choose.</summary>
    public bool HasSummonedEpicScroll { get; set; }

    public void SetupTransportData(CHeroesTransportData data, CPlayerRespectLevels leagueRespectLevels, CBattlePass playerBattlePass)
    {
        this.leagueRespectLevels = leagueRespectLevels;
        this.playerBattlePass = playerBattlePass;
        HasSummonedEpicScroll = data.HasSummonedEpicScroll;
        // Puts a new list in place of the old one, so a reference kept from before goes stale.
        // These heroes are not counted as joined.
        HeroesList = heroFactory.Create(data.Heroes, leagueRespectLevels);
    }

    public void AddHero(CHero hero)
    {
        HeroesList.Add(hero);
        CountRarity(hero);
    }

    /// <summary>Heroes that the server has given.</summary>
    public void AddNewHeroes(CHeroTransportData[] data)
    {
        var heroes = heroFactory.Create(data, leagueRespectLevels);
        HeroesList.AddRange(heroes);
        // Sent once, after the whole batch is in the list.
        analytics.SetHeroesPowerUserProperty(HeroesList);
        heroes.ForEach(CountRarity);
    }

    /// <summary>
    /// Empties the same list, so whoever holds it sees it empty too.
    /// </summary>
    public void RemoveAllHeroes() => HeroesList.Clear();

    private void CountRarity(CHero hero) => playerBattlePass.HeroPassQuests.Count(CDeeds.HeroJoined(hero.Rarity.Id));
}
