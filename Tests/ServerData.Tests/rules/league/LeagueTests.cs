/*
 * Checks the rules of the leagues: respect for a place, the order of the divisions, their currency
 * bonuses and the placement ranges of seasonal rewards. Most expected values are edge cases, such
 * as the top and bottom division or None. Rejected seasonal rewards are seen through the log,
 * which TestLog collects for the length of a test.
 */
using static ServerData.CGameValuesConfig;
using static ServerData.EDivisionId;
using ECategory = ServerData.CSeasonalRewardsConfig.ECategory;

namespace ServerData.Tests;

public class LeagueTests
{
    [Theory]
    [InlineData(0, Wood3, 1500)]
    [InlineData(1, Wood3, 1000)]        // 990, raised to a multiple of 25
    [InlineData(3, Wood3, 500)]
    [InlineData(1, Bronze3, 8925)]
    [InlineData(19, Gold1, 45000)]
    public void Each_place_of_a_league_earns_respect(int rank, EDivisionId division, int points) =>
        Assert.Equal(points, LeaguesConfig.GetLeagueRespectReward(rank, division));

    /// <summary>
    /// The part is a share of a value that belongs to the division: 0.2 of Wood3 is 300, so the
    /// whole is 1500, and a sixtieth of it is 25.
    /// </summary>
    [Theory]
    [InlineData(0.2f, Wood3, 300)]
    [InlineData(0.2f, Gold1, 90000)]
    [InlineData(0.1f, Gold2, 34875)]
    [InlineData(0.016666668f, Wood3, 25)]
    public void Respect_rewards_grow_with_the_division(float part, EDivisionId division, int points) =>
        Assert.Equal(points, new CRespectCurrencyReward(part).GetRespectValueByDivision(division));

    [Fact]
    public void Divisions_follow_one_another()
    {
        // The top division is its own successor, and None also leads to the top; in the other
        // direction the bottom division and None both give Wood3.
        Assert.Equal([Bronze2, Silver3, Gold1, Gold1], [.. new[] { Bronze3, Bronze1, Gold1, None }.Select(Divisions.GetNextLeague)]);
        Assert.Equal([Wood1, Wood3, Wood3], [.. new[] { Bronze3, Wood3, None }.Select(Divisions.GetPreviousLeague)]);
        Assert.True(Divisions.IsLeagueHigherOrEqualThan(Bronze3, Bronze3) && !Divisions.IsLeagueHigherThan(Bronze3, Bronze3));
        Assert.True(Divisions.IsLeagueLowerThan(None, Wood3));
        Assert.Equal((18, 0, 0), (
            Divisions.GetDivisionMaxCurrencyBonus(Silver2, ECurrencyId.MultiBattle),
            Divisions.GetDivisionMaxCurrencyBonus(Silver2, ECurrencyId.Gold),
            Divisions.GetDivisionMaxCurrencyBonus(None, ECurrencyId.Energy)));
    }

    /// <summary>
    /// Against the existing range 4 to 6, the first case encloses it and the second shares place 6,
    /// so both bounds are inclusive. The third is reversed, and 7 to 9 merely touches it and is
    /// accepted.
    /// </summary>
    [Theory]
    [InlineData(1, 20, "-MinPlacement: 4\n\t-MaxPlacement: 6")]
    [InlineData(6, 8, "Placement vkladaneho rewardu zasahuje")]
    [InlineData(9, 8, "Hodnota minPlacement nemuze byt vetsi nez hodnota maxPlacement!\n-minPlacement: 9\n-maxPlacement: 8")]
    [InlineData(7, 9, null)]
    public void Places_get_only_one_reward_at_the_end_of_a_season(int from, int to, string? complaint)
    {
        using var log = new TestLog();
        var rewards = new CSeasonalRewardsConfig();
        rewards.AddSeasonalReward(ECategory.Global, 4, 6, []);

        rewards.AddSeasonalReward(ECategory.Global, from, to, []);

        Assert.Equal(complaint == null ? 2 : 1, rewards.GetRewards(ECategory.Global).Count());
        Assert.Equal(complaint == null ? 0 : 1, log.Lines.Count);
        // With no complaint expected the log is empty by now, so the null is not used.
        Assert.All(log.Lines, line => Assert.Contains(complaint!, line, StringComparison.Ordinal));
    }
}
