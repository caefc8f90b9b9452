using Engine;
using VornEngine;

namespace Client;

/// <summary>All competitors of a league, one below the other.</summary>
public sealed class CLeagueRankingList : Component
{
    /// <summary>Raised with a competitor's public uid.</summary>
    public readonly CEvent<string> OnClick = new();

    private readonly List<CLeagueRankingPlayer> rankings = [];
    private IObjectInstatiator instantiator = null!;

    /// <summary>A template.</summary>
    [Authored] private CLeagueRankingPlayer ranking = null!;

    /// <param name="sortedPlayers">The first one first.</param>
    /// <param name="getReward">What a place brings, from 0; none where no league ends.</param>
    public void SetupList(CCompetitionPlayer[] sortedPlayers, Func<int, int>? getReward = null)
    {
        while (rankings.Count < sortedPlayers.Length)
        {
            var row = instantiator.Instantiate(ranking, Transform);
            Listen(row.OnClick, OnClick.Invoke);
            rankings.Add(row);
        }
        for (var i = 0; i < rankings.Count; i++)
        {
            rankings[i].Object.SetActive(i < sortedPlayers.Length);
            if (i < sortedPlayers.Length)
                rankings[i].Setup(sortedPlayers[i], i, sortedPlayers.Length, getReward?.Invoke(i) ?? 0);
        }
    }

    private void Ctor(IObjectInstatiator instantiator) => this.instantiator = instantiator;
}
