namespace ServerData;

/// <summary>The league that the player competes in.</summary>
public sealed class CLeagueTransportData(
    string leagueGuid, EDivisionId currentLeague, EDivisionId highestAchievedLeague, int leaguePoints,
    long leagueEndTime, long leagueStartTime, long leagueLockTime, CCompetitionPlayerTransportData[]? players,
    int totalLeagueCount, EDivisionId passCreationDivision, long passEndTime)
{
    public EDivisionId CurrentLeague { get; private set; } = currentLeague;
    public EDivisionId HighestAchievedLeague { get; private set; } = highestAchievedLeague;
    public int LeaguePoints { get; private set; } = leaguePoints;
    public string LeagueGuid { get; private set; } = leagueGuid;
    public long LeagueEndTime { get; private set; } = leagueEndTime;
    public long LeagueStartTime { get; private set; } = leagueStartTime;
    public long LeagueLockTime { get; private set; } = leagueLockTime;
    public CCompetitionPlayerTransportData[]? Players { get; private set; } = players;
    public int TotalLeagueCount { get; private set; } = totalLeagueCount;

    /// <summary>The rewards of the league pass stay those of this division.</summary>
    public EDivisionId PassCreationDivision { get; private set; } = passCreationDivision;

    public long PassEndTime { get; private set; } = passEndTime;

    /// <summary>
    /// True when the other record tells nothing new. Competitors who are missing there do not count as news.
    /// </summary>
    public bool IsEqual(CLeagueTransportData data) =>
        LeaguePoints == data.LeaguePoints && LeagueEndTime == data.LeagueEndTime
        && CurrentLeague == data.CurrentLeague && HighestAchievedLeague == data.HighestAchievedLeague
        && (Players == null || (data.Players ?? []).All(player => IsKnown(player, Players)));

    /// <summary>The competitors who are new or have changed since the given records; all of them without any.</summary>
    public CCompetitionPlayerTransportData[]? GetModifiedPlayers(CCompetitionPlayerTransportData[]? currentRecords) =>
        currentRecords == null ? Players : [.. (Players ?? []).Where(player => !IsKnown(player, currentRecords))];

    private static bool IsKnown(CCompetitionPlayerTransportData player, CCompetitionPlayerTransportData[] records) =>
        Array.Find(records, record => record.PublicUid == player.PublicUid)?.IsEqual(player) ?? false;
}
