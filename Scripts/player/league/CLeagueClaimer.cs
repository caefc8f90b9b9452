using Engine;
using ServerData;
using VornEngine;

namespace Client;

/// <summary>Takes the reward for a league that has ended. With it the next league begins.</summary>
public sealed class CLeagueClaimer(CPlayer player, CServerHits serverHits, CPlayTimeCounter playTimeCounter, CAnalytics analytics)
{
    /// <summary>
    /// The league whose reward was asked for, until the player has seen the next one. The answer can get lost, and with it the only word
    /// that there is another division.
    /// </summary>
    private const string OpenClaimKey = "league_claim";

    /// <param name="rank">The player's place, from 1.</param>
    /// <param name="start">Where the respect points fly from.</param>
    /// <param name="onNextLeague">Told the division from before and the new one.</param>
    public void Claim(int rank, Transform? start, Action<EDivisionId, EDivisionId> onNextLeague)
    {
        CPlayerPrefsX.SetString(OpenClaimKey, $"{player.League.Division} {player.League.EndTime} {player.BaseInfo.PublicUid}");
        serverHits.Hit<CGetLeagueRewardRequest, CGetLeagueRewardResponse>(new(playTimeCounter.GetTotalPlayTimeSeconds()))
            .SuccessCallback(response => BeginNextLeague(response, rank, start, onNextLeague))
            .Go();
    }

    /// <summary>Tells of the next league if only a new connection has brought it.</summary>
    /// <inheritdoc cref="Claim"/>
    public void TryTellMissed(Action<EDivisionId, EDivisionId> onNextLeague)
    {
        if (player.League.IsValid
            && CPlayerPrefsX.GetString(OpenClaimKey).Split(' ', 3) is [var division, var endTime, var publicUid]
            && publicUid == player.BaseInfo.PublicUid && endTime != $"{player.League.EndTime}"
            && Enum.TryParse<EDivisionId>(division, out var previousDivision))
            onNextLeague(previousDivision, player.League.Division);
    }

    public void NoteSeen() => CPlayerPrefsX.DeleteKey(OpenClaimKey);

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
