using System.Globalization;
using ServerData;

namespace Client;

/// <summary>The player's standing among the competitors of a week.</summary>
public sealed class CPlayerLeague(CPlayer player, CServerTime serverTime, CAnalytics analytics)
{
    private const int SecondsPerWeek = 7 * CTime.SecondsPerDay;

    /// <summary>None while the player is in no league.</summary>
    public EDivisionId Division { get; private set; }

    /// <summary>From this unix second on no points are won.</summary>
    public long LockTime { get; private set; }

    /// <summary>In unix seconds.</summary>
    public long EndTime { get; private set; }

    /// <summary>In unix seconds.</summary>
    public long StartTime { get; private set; }

    /// <summary>The leagues that the player has taken part in.</summary>
    public long TotalLeagueCount { get; private set; }

    /// <summary>Null before the first league.</summary>
    public CCompetitionPlayer[]? Players { get; private set; }

    public bool IsLocked => serverTime.EpochTime >= LockTime;
    public bool IsEnded => serverTime.EpochTime >= EndTime;
    public bool IsValid => Division != EDivisionId.None && !IsLocked;

    /// <summary>Somebody else plays, who is in no league yet.</summary>
    public void Forget()
    {
        (Division, Players) = (EDivisionId.None, null);
        (LockTime, EndTime, StartTime, TotalLeagueCount) = (0, 0, 0, 0);
    }

    public void SetupTransportData(CLeagueTransportData? data)
    {
        if (data == null)
        {
            analytics.SetPlayerDivisionUserProperty(EDivisionId.None);
            return;
        }

        var hadPlayers = Players != null;
        var oldPosition = GetPlayerPosition();
        if (hadPlayers && player.PlayerCurrencies.IsEnergyFull())
            player.PlayerCurrencies.RefreshLastEnergyTimeStamp();       // another division has room for more

        Division = data.CurrentLeague;
        LockTime = data.LeagueLockTime;
        EndTime = data.LeagueEndTime;
        StartTime = data.LeagueStartTime;
        TotalLeagueCount = data.TotalLeagueCount;
        SetupPlayerTransportData(data.Players);
        player.PlayerCurrencies.FollowLeague(data.LeaguePoints);
        analytics.SetPlayerDivisionUserProperty(Division);
        player.LeaguePassRewards.SetupLeaguePassData(data.PassCreationDivision, data.PassEndTime);

        var placesGained = oldPosition - GetPlayerPosition();
        if (hadPlayers && placesGained > 0)
            player.Count(CDeeds.PlacesGainedInLeague(placesGained));
    }

    public void SetupPlayerTransportData(CCompetitionPlayerTransportData[]? players) =>
        Players = Array.ConvertAll(players ?? [], competitor => new CCompetitionPlayer(competitor));

    /// <summary>1 for the first. A player who is not among the competitors is behind them.</summary>
    public int GetPlayerPosition()
    {
        var players = Players ?? [];
        var place = players.OrderByDescending(competitor => competitor.Points).ToList().FindIndex(competitor => competitor.PublicUid == player.BaseInfo.LastKnownPublicUid);
        return place >= 0 ? place + 1 : players.Length;
    }

    /// <summary>1 on the first day.</summary>
    public int GetLeagueDay()
    {
        // The short leagues of beginners count as the end of a week.
        var start = CGameValuesConfig.Divisions.IsLeagueHigherOrEqualThan(Division, EDivisionId.Bronze3) ? StartTime : EndTime - SecondsPerWeek;
        return (int)((CTime.UnixTimestamp() - start) / CTime.SecondsPerDay) + 1;
    }

    /// <summary>The running number of the week; empty without a league.</summary>
    public string GetLeagueSeason()
    {
        if (Division == EDivisionId.None)
            return "";

        var weeks = (player.LeaguePassRewards.EndTime - CTime.UnixTimestamp(CLeaguesConfig.StartFirstSeasonTime)) / SecondsPerWeek;
        return (weeks + 1).ToString(CultureInfo.InvariantCulture);
    }
}
