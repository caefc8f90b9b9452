/*
 * Tells the two passes apart; zero, the default, is neither.
 */
namespace ServerData;

public enum EPassRewardId
{
    None = 0,
    HeroPass = 1,
    LeaguePass = 2,
}
