/*
 * Numbers the league menu's tabs, with None as the zero value.
 */
namespace Client;

public enum ELeagueMenuTabId
{
    None = 0,
    Ranking = 1,
    LeaguePass = 2,
    Division = 3,
    Respect = 4,
}
