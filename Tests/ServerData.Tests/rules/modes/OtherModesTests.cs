/*
 * Checks the modes beside the campaign: item dungeons, the tutorial and the affinity dungeons. The
 * tests read finished tables from CGameValuesConfig and compare sample stages with fixed values,
 * so a change in balance shows up here as a failing number. Rewards are drawn with all enemies
 * dead and a fixed seed, which gives full and repeatable amounts.
 */
using static ServerData.CGameValuesConfig;
using static ServerData.ECurrencyId;
using static ServerData.EHeroId;

namespace ServerData.Tests;

public class OtherModesTests
{
    [Theory]
    [InlineData(0, 5, 8, 87, 871)]
    [InlineData(4, 25, 19, 192, 1927)]
    [InlineData(9, 50, 32, 324, 3247)]
    public void Item_dungeons_pay_more_from_stage_to_stage(int index, int level, int ingots, int ore, int gold)
    {
        var stage = ItemDungeons.Dungeons.Get(EItemDungeonId.Dungeon5).GetStage(index);

        Assert.Equal(level, stage.EnemyLevel);
        // The arguments are the enemies in total, the dead ones and the seed. Order matters in the
        // comparison: ingots, ore, gold.
        Assert.Equal(
            [new SCurrency(IngotOffhand, ingots), new SCurrency(Ore, ore), new SCurrency(Gold, gold)],
            stage.GetRandomRewards(EFightFinishType.Win, 15, 15, 3).Cast<CCurrencyReward>().Select(reward => reward.Currency));
    }

    [Fact]
    public void An_item_dungeon_repeats_four_line_ups_and_gives_its_ingots()
    {
        var dungeon = ItemDungeons.Dungeons.Get(EItemDungeonId.Dungeon1);
        EHeroId?[] Enemies(int stage) => [.. dungeon.GetStage(stage).GetRound(2).Enemies.Select(enemy => enemy?.Id)];
        SCurrency[] FirstTime(EItemDungeonId id, int stage) =>
            [.. ItemDungeons.Dungeons.Get(id).GetStage(stage).FirstTimeCompleteRewards.Cast<CCurrencyReward>().Select(reward => reward.Currency)];

        // Line-ups come round every four stages, so index 1 and index 9 match, since both leave 1
        // when divided by 4, while 0 and 3 differ.
        Assert.Equal([MagmawormTheVolcanoKing, Grizzly, RodanphoxTheEyePecker, Grizzly, MagmawormTheVolcanoKing], Enemies(0));
        Assert.Equal(Enemies(1), Enemies(9));
        Assert.NotEqual(Enemies(0), Enemies(3));

        // Dungeon1 gives two kinds of ingots, 100 of each, while Dungeon5 gives one kind.
        Assert.Equal([new(Hc, 2), new(IngotWeapon, 100), new(IngotGloves, 100)], FirstTime(EItemDungeonId.Dungeon1, 0));
        Assert.Equal([new(Hc, 20), new(IngotOffhand, 2000)], FirstTime(EItemDungeonId.Dungeon5, 9));

        var stars = ItemDungeons.Dungeons.StarsRewards;
        // The last of the 30 tiers asks for 150 stars, which is 5 dungeons * 10 stages * 3 stars.
        Assert.Equal((30, 150), (stars.Count, stars.Get(29).CountStars));
    }

    [Fact]
    public void The_first_fight_ends_with_a_boss_that_nobody_can_beat()
    {
        var stage = TutorialConfig.Chapters.Get(ETutorialChapterId.Chapter1).GetStage(0);

        // The cost is listed with an amount of 0 instead of being left out, so the list is not
        // empty.
        Assert.Equal([new SCurrency(Energy, 0)], stage.EntryCosts);
        Assert.Equal([null, HornedDawnChampion, null], stage.GetRound(0).Enemies.Select(enemy => enemy?.Id));
        Assert.Equal((CerberusBoss, 80), (stage.GetRound(2).GetEnemy(1)!.Id, stage.GetRound(2).GetEnemy(1)!.Level));
        // Even a win with all enemies dead draws no random rewards.
        Assert.Empty(stage.GetRandomRewards(EFightFinishType.Win, 5, 5, 1));
    }

    [Fact]
    public void Affinity_dungeons_open_on_their_days()
    {
        Assert.Equal([2, 1, 2], Enumerable.Range(0, 3).Select(i => AffinityDungeons.GetDungeonConfig(i).OpenDays.Count));
        var stage = AffinityDungeons.GetDungeonConfig(0).GetStage(0);
        Assert.Equal((0, Peasant), (stage.EnemyLevel, stage.GetRound(0).GetEnemy(1)!.Id));
    }
}
