/*
 * Pins the level curves of two heroes and the power formula built on them to fixed numbers. The
 * stat, experience and power tests read a hero from the shared Heroes config and ask it for values
 * at a level, while one test feeds GetHeroPower plain numbers to isolate its terms. Stats are
 * compared without tolerance, so even a reordered float operation can fail them; power is allowed
 * 0.001 in one test.
 */
using static ServerData.CGameValuesConfig;

namespace ServerData.Tests;

public class CHeroConfigTests
{
    /// <summary>The server computes the same numbers, so they are compared to the last digit.</summary>
    [Theory]
    [InlineData(0, 200, 162.5f, 5, 0.05f, 0.05f, 50, 6)]
    [InlineData(1, 200, 162.5f, 5, 0.05f, 0.05f, 50, 6)]
    [InlineData(2, 206.4f, 167.05f, 10, 0.051f, 0.055f, 51, 12)]
    [InlineData(10, 265.55048f, 208.349f, 50, 0.059f, 0.095f, 59, 60.000004f)]
    [InlineData(60, 1282.7168f, 828.79486f, 300, 0.109000005f, 0.345f, 109, 360)]
    public void A_heros_stats_grow_with_its_level(
        int level, float health, float damage, float defense, float critChance, float critDamage, float speed, float accuracyAndResistance)
    {
        var peasant = Heroes.GetHeroConfig(EHeroId.Peasant);
        // Accuracy and resistance share one curve here, so one expected number is compared with
        // both. Levels 0 and 1 give equal stats because growth starts at level 2: health goes 200,
        // 200, 200 * 1.032 = 206.4.
        Assert.Equal(
            (health, damage, defense, critChance, critDamage, speed, accuracyAndResistance, accuracyAndResistance),
            (peasant.GetHealth(level), peasant.GetDamage(level), peasant.GetDefense(level), peasant.GetCritChance(level),
             peasant.GetCritDamage(level), peasant.GetSpeed(level), peasant.GetAccuracy(level), peasant.GetResistance(level)));
    }

    /// <summary>
    /// Experience, unlike the stats, already differs between levels 0 and 1. Fractions are dropped:
    /// 1800 * 1.09 * 1.09 = 2138.58 gives 2138.
    /// </summary>
    [Theory]
    [InlineData(0, 1651)]
    [InlineData(1, 1800)]
    [InlineData(2, 1962)]
    [InlineData(3, 2138)]
    [InlineData(10, 3909)]
    [InlineData(30, 21909)]
    [InlineData(60, 290694)]
    public void Each_level_takes_more_experience(int level, long xp) =>
        Assert.Equal(xp, Heroes.GetHeroConfig(EHeroId.Peasant).GetMaxXp(level));

    /// <summary>
    /// Going from level 1 to 60 takes 59 steps, so the amount for level 60 itself stays out of the
    /// sum.
    /// </summary>
    [Fact]
    public void All_levels_together_take_a_good_three_million_experience() =>
        Assert.Equal(3209907, Enumerable.Range(1, 59).Sum(Heroes.GetHeroConfig(EHeroId.Yeti).GetMaxXp));

    /// <summary>
    /// A debuff rating of 0.5 lifts 660 to 825, which is a quarter more.
    /// </summary>
    [Theory]
    [InlineData(0.5f, 600, 0, 660)]
    [InlineData(0.5f, 600, 0.5f, 825)]
    [InlineData(1, 0, 0, 220)]
    [InlineData(1.5f, 0, 0, 220)]       // more than certain is no more than certain
    public void Power_weighs_stats_against_an_average_opponent(float critChance, float defences, float debuffRating, float expected) =>
        Assert.Equal(expected, CHeroesConfig.GetHeroPower(1000, 100, 100, critChance, 1, defences, defences, defences, EHeroRarity.Common, debuffRating), 0.001f);

    [Theory]
    [InlineData(1, 18.24971f)]
    [InlineData(60, 3174.2444f)]
    public void Power_is_the_same_on_client_and_server(int level, float expected)
    {
        var hero = Heroes.GetHeroConfig(EHeroId.Peasant);

        Assert.Equal(expected, CHeroesConfig.GetHeroPower(
            hero.GetHealth(level), hero.GetSpeed(level), hero.GetDamage(level), hero.GetCritChance(level), hero.GetCritDamage(level),
            hero.GetDefense(level), hero.GetAccuracy(level), hero.GetResistance(level), hero.Rarity, debuffRating: 0));
    }
}
