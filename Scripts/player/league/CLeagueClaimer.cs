using Engine;
using ServerData;

namespace Client;

/// <summary>Takes the reward for a league that has ended. With it the next league begins.</summary>
public sealed class CLeagueClaimer(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CAnalytics analytics)
{
    /// <param name="rank">The player's place, from 1.</param>
    /// <param name="start">Where the respect points fly from.</param>
    /// <param name="onNextLeague">Told the division from before and the new one.</param>
    public void Claim(int rank, Transform? start, Action<EDivisionId, EDivisionId> onNextLeague) =>
        serverHits.Hit<CGetLeagueRewardRequest, CGetLeagueRewardResponse>(new(playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(response => BeginNextLeague(response, rank, start, onNextLeague))
            .Go();

    private void BeginNextLeague(CGetLeagueRewardResponse response, int rank, Transform? start, Action<EDivisionId, EDivisionId> onNextLeague)
    {
        var (previousDivision, division) = (player.League.Division, response.NewLeague.CurrentLeague);
        player.GameModes.Arena.ClearEnemies();
        player.LeaguePassRewards.SetupTransportData(response.LeaguePassRewards);
        player.PlayerCurrencies.AddCurrency(
            new SCurrency(ECurrencyId.RespectPoint, response.FinalRespectReward), start, null, CAnalytics.ECurrencyChangedSource.LeagueEnd);
        player.League.SetupTransportData(response.NewLeague);

        var isHigher = CGameValuesConfig.Divisions.IsLeagueHigherThan(division, previousDivision);
        var isLower = CGameValuesConfig.Divisions.IsLeagueLowerThan(division, previousDivision);
        analytics.LeagueEnd(previousDivision, rank, isHigher ? 1 : isLower ? -1 : 0);
        if ((isHigher || division == CDivisionsConfig.HighestDivision) && player.Count(CDeeds.LeagueWon()))
            player.ProgressionQuests.SendCompletedProgressionQuestToAnalytics();
        onNextLeague(previousDivision, division);
    }
}
