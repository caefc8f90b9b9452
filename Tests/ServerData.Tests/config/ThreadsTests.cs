/*
 * Reads hero stats on many threads at once and compares them with values taken before on a single
 * thread, so that shared working data in the configs would show up.
 */
namespace ServerData.Tests;

public class ThreadsTests
{
    [Fact]
    public void Two_threads_never_get_each_others_stats()
    {
        var heroes = CGameValuesConfig.Heroes.GetAllSummonableHeroes();
        var expected = heroes.Select(hero => hero.GetHealth(40)).ToArray();

        Parallel.For(0, 64, _ =>
        {
            var own = CGameValuesConfig.Heroes.GetAllSummonableHeroes();
            for (var i = 0; i < own.Count; i++)
                Assert.Equal(expected[i], own[i].GetHealth(40));
        });
    }
}
