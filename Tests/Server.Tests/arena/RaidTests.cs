/*
 * Checks the attacks on a player's arena defence while he is away: how many come, how they end and
 * what they cost in the league. Each test sets a defence with Defend and lets time pass with
 * Return, which moves the player's clock and then has the raids catch up. The player lives in
 * memory, without a server.
 */
using ServerData;

namespace Server.Tests;

public sealed class RaidTests
{
    private const int Hour = 3600;
    /// <summary>
    /// Given at the start, so that a loss can be seen.
    /// </summary>
    private const int Points = 100;

    private readonly Player player = LeagueTests.PlayerIn(EDivisionId.Wood3);

    public RaidTests()
    {
        foreach (var id in CGameValuesConfig.Heroes.TutorialSummonedHeroIds)
            player.Roster.AddNew(id, rank: 6, level: 40);
        player.League.AddPoints(Points, player.Now.Seconds);
    }

    /// <summary>One hero alone holds against nobody.</summary>
    [Theory]
    [InlineData(3, 0, Points)]
    [InlineData(24, 6, Points - 18)]
    [InlineData(4 * 24, 24, Points - 51)]           // the league locks before the eighteenth
    [InlineData(30 * 24, 42, Points)]               // only the last week is played, and the league was over before it
    public void A_weak_defence_falls_every_four_hours_and_costs_points_while_the_league_runs(int hours, int raids, int points)
    {
        Defend(1);

        Return(hours);

        var statistic = player.Arena.Raids.ToRecord();
        // A day brings 24 / 4 = 6 raids, and each costs 3 points, 18 in all. Four days bring 24,
        // of which 17 cost points, hence 51. Three times as many are generated as hit the player.
        Assert.Equal((3 * raids, raids, 0), (statistic.OverallGenerated, statistic.OverallTargeted, statistic.OverallDefended));
        Assert.Equal((statistic.OverallTargeted, points), (statistic.LastWeekTargeted, player.League.Points));
        // A single hour more may bring one raid at most; catching up again must not repeat the
        // earlier ones.
        Return(1);
        Assert.InRange(player.Arena.Raids.Count, raids, raids + 1);
    }

    [Fact]
    public void The_best_defence_holds_against_the_weaker_half_and_old_attacks_leave_the_last_week()
    {
        Defend(5);

        Return(7 * 24);
        // Writing and reading shows that the raids survive being saved, and gives a copy that the
        // next Return does not change.
        var statistic = PlayerJson.Read(PlayerJson.Write(player)).Arena.Raids;
        Assert.InRange(statistic.CountHeld, 1, statistic.Count - 1);

        Return(24);
        var after = player.Arena.Raids.ToRecord();
        // The eighth day adds to the overall count, while the last week stays at seven days'
        // worth.
        Assert.Equal(statistic.Count + Raids.PerDay, after.OverallTargeted);
        Assert.Equal(7 * Raids.PerDay, after.LastWeekTargeted);
    }

    /// <summary>
    /// Cells follow each other in the enum from the front right on, one for each hero.
    /// </summary>
    private void Defend(int count) => player.Arena.SetDefence(
        [.. player.Roster.Heroes.Take(count).Select((hero, i) => new CDungeonHero(hero.Uid, ECellType.FrontRight + i))]);

    private void Return(int hours)
    {
        player.Now = player.Now.After(hours * Hour);
        player.Arena.Raids.CatchUp();
    }
}
