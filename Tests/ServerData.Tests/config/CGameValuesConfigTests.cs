/*
 * Pins down some figures of the game's tables and that a table is the same object at each access.
 */
namespace ServerData.Tests;

public class CGameValuesConfigTests
{
    [Fact]
    public void A_table_is_built_once() => Assert.Same(CGameValuesConfig.Heroes, CGameValuesConfig.Heroes);

    [Fact]
    public void Respect_bonuses_reach_the_whole_stat_and_double_in_price()
    {
        // The bonus is a share: 0 at level 0 and 1, the whole stat, at level 20.
        Assert.Equal((0, 1), (CGameValuesConfig.LeagueRespectBonusValue.LevelValue(0), CGameValuesConfig.LeagueRespectBonusValue.LevelValue(20)));
        Assert.Equal([5, 10, 20, 40], Enumerable.Range(0, 4).Select(level =>
            CGameValuesConfig.LeagueRespectBonusValuePrice.GetCurrencyPriceByValueConfig(level).Currency.Value));
    }

    /// <summary>
    /// Each rank doubles the 3000 of rank 0, so rank 3 gives 3000 * 8 = 24000.
    /// </summary>
    [Theory]
    [InlineData(0, 3000)]
    [InlineData(1, 6000)]
    [InlineData(3, 24000)]
    public void A_consumed_hero_gives_experience_by_its_rank(int rank, float xp) => Assert.Equal(xp, CGameValuesConfig.XpPerHero.LevelValue(rank));
}
