/*
 * Checks the tables that decide what a player receives: daily rewards, level presents, treasure
 * map steps and play time rewards. The daily tests look days up in the built-in table and then try
 * to append a sequence, where a refused one must leave a single complaint in the log and no reward
 * behind. The other tests read the shared configurations and compare chosen entries at the edges
 * of their ranges.
 */
using static ServerData.CDailyRewardsConfig;
using static ServerData.ECurrencyId;

namespace ServerData.Tests;

public class RewardTableTests
{
    /// <summary>
    /// xUnit creates the class anew for each case, so a sequence added by one case is not there for
    /// the next.
    /// </summary>
    private readonly CDailyRewardsConfig daily = new();

    [Theory]
    [InlineData(1, "Gold 50000")]
    [InlineData(7, "Sprator")]
    [InlineData(8, "Gold 100000")]
    [InlineData(13, "IngotWeapon 1000")]
    [InlineData(29, "Energy 10")]
    [InlineData(30, "ScrollEpic 1")]
    [InlineData(31, "ScrollUncommon 1")]        // the cycle goes on
    [InlineData(32, "IngotGloves 1000")]
    [InlineData(63, "IngotAmulet 1000")]
    [InlineData(89, "Ambrosia2Rank 3")]
    [InlineData(0, null)]
    [InlineData(91, null)]
    public void Coming_back_is_rewarded(int day, string? expected)
    {
        Assert.Equal(expected != null, daily.TryGetDailyReward(day, out var reward));
        // A missing reward falls through to null, as for days 0 and 91, just outside the table.
        Assert.Equal(expected, reward switch
        {
            CCurrencyReward currency => currency.Currency.ToString(),
            CHeroReward hero => hero.Hero.ToString(),
            _ => null,
        });
    }

    [Theory]
    [InlineData(85, 95, 10, "zasahuje do jine jiz existujici sekvence:\n\t- Jiz existujici sekvence:\n\t\t- Prvni den: 61\n\t\t- Posledni den: 90")]
    [InlineData(0, 100, 100, "\t\t- Prvni den: 1\n\t\t- Posledni den: 7")]
    [InlineData(91, 100, 10, "chybny pocet daily rewards (Final reward se nepocita):\n\t- Ocekavany pocet: 9\n\t- Obdrzeny pocet: 10")]
    [InlineData(100, 91, 0, "chybne nastaveny rozsah")]
    [InlineData(91, 100, 9, null)]
    public void A_sequence_of_days_must_fit(int firstDay, int lastDay, int countRewards, string? complaint)
    {
        using var log = new TestLog();

        // The final reward is passed apart and not counted. Days 91 to 100 are ten days, so nine
        // rewards fit and ten are refused.
        daily.AddDailyRewardsSequence(new SDailyRewardsSequence(
            firstDay, lastDay, [.. Enumerable.Repeat(new CNoAdsReward(1), countRewards)], new CNoAdsReward(2), default));

        // The built-in table ends with day 90, so day 95 has a reward only if the new sequence was
        // accepted.
        Assert.Equal(complaint == null, daily.TryGetDailyReward(95, out _));
        Assert.Equal(complaint == null ? 0 : 1, log.Lines.Count);
        // The complaint is a fragment of the logged line. In the accepted case there are no lines,
        // so the null is not used.
        Assert.All(log.Lines, line => Assert.Contains(complaint!, line, StringComparison.Ordinal));
    }

    [Fact]
    public void Player_levels_need_experience_and_give_presents()
    {
        var levels = CGameValuesConfig.PlayerLevelConfig;

        // Levels 0 and 25 lie outside the levels with a real requirement and get 1,000,000. Level
        // 25 still gives a present, level 26 does not.
        Assert.Equal([1_000_000, 100, 700, 100, 1_000_000], [.. new[] { 0, 1, 11, 24, 25 }.Select(levels.GetMaxCountXpPerLevel)]);
        Assert.Null(levels.GetRewards(1));
        Assert.Equal([new(Energy, 5), new(Gold, 50_000)], levels.GetRewards(8)!);
        Assert.Equal([5, 20, 20, 30, 50, 200], [.. new[] { 11, 12, 18, 22, 23, 25 }.Select(level => levels.GetRewards(level)![0].Value)]);
        Assert.False(levels.ExistsLevelRewards(26));
    }

    [Fact]
    public void Steps_have_their_price()
    {
        var map = CGameValuesConfig.TreasureMapConfig.GetRewards();
        Assert.Equal(11, map.Count);
        Assert.IsType<CFreePrice>(map[0].Price);
        Assert.All(map.Skip(1), step => Assert.IsType<CRewardedVideoPrice>(step.Price));

        // Reward 5 is due after 3600 seconds. The cast fails the test if it is no currency reward.
        var playTime = CGameValuesConfig.PlayTimeRewardsConfig.GetReward(5);
        Assert.Equal((3600, new SCurrency(IngotRandom, 350)), (playTime.Seconds, ((CCurrencyReward)playTime.Reward).Currency));
    }
}
