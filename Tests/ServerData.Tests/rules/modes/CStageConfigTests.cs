/*
 * Checks how a single stage is put together by hand: placing enemies in cells, resetting the
 * layout and turning a layout into a number of cells. Mistakes are not thrown but logged, so those
 * tests open a TestLog before they provoke them.
 */
using static ServerData.EHeroId;

namespace ServerData.Tests;

public class CStageConfigTests
{
    /// <summary>
    /// xUnit creates the class anew for each test, so rounds and rewards added in one test don't
    /// reach another. The values are index 0, total index 7, five cells and enemy level 12.
    /// </summary>
    private readonly CStageConfig stage = new(0, 7, EFightLayout.FiveManLayout, 12);

    [Fact]
    public void Enemies_fill_the_cells_from_the_last_one_on()
    {
        var round = stage.AddRound();
        round.AddEnemy(Goblin);
        // An explicit cell moves the place where filling goes on: Yeti goes to cell 2, Leech
        // follows in 3, and cells 1 and 4 stay null. The custom level holds for Yeti alone.
        round.AddEnemy(Yeti, 2, customLevel: 30);
        round.AddEnemy(Leech);

        Assert.Equal([Goblin, null, Yeti, Leech, null], round.Enemies.Select(enemy => enemy?.Id));
        Assert.Equal([12, 30, 12], round.Enemies.OfType<CHeroTransportData>().Select(enemy => enemy.Level));
        Assert.All(round.GetEnemy(2)!.Skills!, skill => Assert.Equal(1, skill.Level));
        Assert.Equal([EAffinity.Fire, EAffinity.Water], stage.EnemyAffinities.Order());
    }

    [Fact]
    public void An_enemy_without_a_cell_is_reported_and_dropped()
    {
        using var log = new TestLog();
        var round = stage.AddRound();

        // Five cells take the first five, so the sixth gives exactly one line in the log.
        for (var i = 0; i < 6; i++)
            round.AddEnemy(Goblin);

        Assert.Equal(["Vic enemaku v CRoundConfig nez je maximalni pocet"], log.Lines);
        Assert.DoesNotContain(null, round.Enemies);
    }

    [Fact]
    public void A_stage_that_is_laid_anew_keeps_what_it_costs_and_gives()
    {
        stage.AddEntryCost(ECurrencyId.Energy, 1);
        stage.AddFirstTimeCompleteRewards(new CHeroReward(Yeti));
        stage.AddRound().AddEnemy(HydraBoss);
        Assert.True(stage.IsBossStage);

        // Reset drops the rounds and what was derived from their enemies, the boss flag and the
        // affinities, and new rounds take the size of the new layout.
        stage.Reset(EFightLayout.ThreeManLayout);

        Assert.Equal((0, false, 0), (stage.RoundsCount, stage.IsBossStage, stage.EnemyAffinities.Count));
        Assert.Equal((7, 12, 1, 1), (stage.TotalIndex, stage.EnemyLevel, stage.EntryCosts.Count, stage.FirstTimeCompleteRewards.Count));
        Assert.Equal(3, stage.AddRound().Enemies.Length);
    }

    [Fact]
    public void An_unknown_layout_is_reported_and_has_five_cells()
    {
        using var log = new TestLog();

        Assert.Equal([3, 5, 7, 5], [.. new[] { 1, 2, 3, 0 }.Select(layout => CStageConfig.LayoutToUnitCount((EFightLayout)layout))]);
        Assert.Equal(["Unknown unit count for fight layout None, add it in CFightConfig"], log.Lines);
    }
}
