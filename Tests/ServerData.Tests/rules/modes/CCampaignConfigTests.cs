/*
 * Checks the campaign table as a whole: numbering and enemy levels, the make-up of rounds, the
 * growth in difficulty, and the rewards for first victories and stars. The tests reach stages
 * through the helpers at the end, which go from difficulty to chapter to stage. AllStages yields
 * them in playing order, and the test of growth depends on that order when it compares neighbours.
 */
using static ServerData.ECampaignChapterId;
using static ServerData.ECampaignDifficultyId;

namespace ServerData.Tests;

public class CCampaignConfigTests
{
    private static readonly CCampaignConfig Campaign = CGameValuesConfig.Campaign;

    /// <summary>
    /// The total index runs on over chapters of ten stages and difficulties of seventy: Hell,
    /// Chapter7, index 9 is 3 * 70 + 6 * 10 + 9 = 279. The enemy level follows its own curve and
    /// may drop at the start of a chapter, from 5 to 4 here.
    /// </summary>
    [Theory]
    [InlineData(Normal, Chapter1, 0, 0, 1, EFightLayout.ThreeManLayout, false)]
    [InlineData(Normal, Chapter1, 9, 9, 5, EFightLayout.ThreeManLayout, true)]
    [InlineData(Normal, Chapter2, 0, 10, 4, EFightLayout.FiveManLayout, false)]     // eases a little
    [InlineData(Hard, Chapter1, 0, 70, 21, EFightLayout.FiveManLayout, false)]
    [InlineData(Hell, Chapter7, 9, 279, 88, EFightLayout.FiveManLayout, true)]
    public void Stages_count_on_through_the_difficulties(
        ECampaignDifficultyId difficulty, ECampaignChapterId chapter, int index, int totalIndex, int level, EFightLayout layout, bool isBossStage)
    {
        var stage = Stage(difficulty, chapter, index);

        Assert.Equal((totalIndex, level, layout, isBossStage), (stage.TotalIndex, stage.EnemyLevel, stage.FightLayout, stage.IsBossStage));
        Assert.Equal([new SCurrency(ECurrencyId.Energy, 1)], stage.EntryCosts);
        // The pools are one shared instance, so changing them through one stage would change them
        // for the others too.
        Assert.Same(Stage(Normal, Chapter3, 3).CompleteRewardsPools, stage.CompleteRewardsPools);
    }

    [Fact]
    public void Every_round_is_complete_and_only_the_last_one_of_a_chapter_has_a_boss()
    {
        foreach (var (chapter, stage) in AllStages(Hard))
        {
            Assert.Equal(3, stage.RoundsCount);
            for (var i = 0; i < stage.RoundsCount; i++)
            {
                var round = stage.GetRound(i);
                // Stage index 9 is the last of a chapter and round index 2 the last of its three.
                // Only there may cells stay empty, since a boss need not have a full line-up
                // around it.
                var isLast = stage.Index == 9 && i == 2;
                Assert.Equal(isLast, round.IsBossRound);
                Assert.True(isLast || !round.Enemies.Contains(null), $"{chapter}, stage {stage.Index}, round {i} has an empty cell");
            }
        }

        // Skip(1) leaves out the first enum value, which is no chapter. Just the first and the
        // last chapter end with a named boss setup; the others must report None although their
        // last round is a boss round.
        Assert.Equal(
            [EBossSetup.HydraBoss, EBossSetup.None, EBossSetup.None, EBossSetup.None, EBossSetup.None, EBossSetup.None, EBossSetup.NatasrelithBoss],
            Enum.GetValues<ECampaignChapterId>().Skip(1).Select(chapter => Stage(Hell, chapter, 9).GetRound(2).BossSetup));
        Assert.Equal(EBossSetup.HydraBoss, Stage(Normal, Chapter1, 9).GetRound(2).BossSetup);
    }

    [Fact]
    public void Stages_grow_harder_without_jumps()
    {
        // From the third stage on, where the first chapter has taught its lesson.
        var stages = AllStages(Hard).Where(entry => entry.Stage.Index < 9 && (entry.Chapter != Chapter1 || entry.Stage.Index > 2)).ToList();
        // Zipping the list with itself shifted by one pairs each stage with the next. Pairs that
        // cross into another chapter are dropped, as difficulty may fall there, and boss stages
        // were filtered out before, so they can't distort the ratio.
        foreach (var (before, after) in stages.Zip(stages.Skip(1)).Where(pair => pair.First.Chapter == pair.Second.Chapter))
        {
            // A stage may be at most slightly easier than the one before, down to 0.98 times, and
            // must stay below 1.25 times its power.
            var growth = PowerOf(after.Stage) / PowerOf(before.Stage);
            Assert.True(growth is > 0.98f and < 1.25f, $"{after.Chapter}, stage {after.Stage.Index} is {growth:0.00} times as hard as the one before");
        }
    }

    [Fact]
    public void First_victories_and_stars_are_rewarded()
    {
        Assert.Equal([new SCurrency(ECurrencyId.HeroXpPotion, 2)], FirstTimeRewards(Normal, Chapter2, 3));
        Assert.Equal([new SCurrency(ECurrencyId.Hc, 22)], FirstTimeRewards(Nightmare, Chapter4, 9));
        Assert.Empty(FirstTimeRewards(Normal, Chapter2, 4));
        Assert.Empty(FirstTimeRewards(Normal, Chapter1, 3));

        // The last tier asks for 210 stars, which is 7 chapters * 10 stages * 3 stars, so it needs
        // a perfect difficulty. Normal has one tier fewer and starts at 30 stars, the others at
        // 15.
        Assert.Equal([(13, 30), (14, 15), (14, 15), (14, 15)], Enum.GetValues<ECampaignDifficultyId>().Skip(1).Select(difficulty =>
        {
            var tiers = Campaign.GetDifficulty(difficulty).Chapters.StarsRewards;
            Assert.Equal(210, tiers.Get(tiers.Count - 1).CountStars);
            return (tiers.Count, tiers.Get(0).CountStars);
        }));
    }

    private static CStageConfig Stage(ECampaignDifficultyId difficulty, ECampaignChapterId chapter, int index) =>
        Campaign.GetDifficulty(difficulty).Chapters.Get(chapter).GetStage(index);

    private static IEnumerable<(ECampaignChapterId Chapter, CStageConfig Stage)> AllStages(ECampaignDifficultyId difficulty) =>
        from chapter in Enum.GetValues<ECampaignChapterId>().Skip(1)
        from index in Enumerable.Range(0, CCampaignConfig.StagesCount)
        select (chapter, Stage(difficulty, chapter, index));

    /// <summary>
    /// Cast throws on a reward that is not a currency, so a different kind of first reward fails
    /// the test instead of being skipped.
    /// </summary>
    private static IEnumerable<SCurrency> FirstTimeRewards(ECampaignDifficultyId difficulty, ECampaignChapterId chapter, int index) =>
        Stage(difficulty, chapter, index).FirstTimeCompleteRewards.Cast<CCurrencyReward>().Select(reward => reward.Currency);

    /// <summary>
    /// Adds up the enemies of all rounds, each with the stats its hero config gives at the enemy's
    /// level. OfType passes over empty cells, which would otherwise be null here.
    /// </summary>
    private static float PowerOf(CStageConfig stage) =>
        Enumerable.Range(0, stage.RoundsCount).SelectMany(i => stage.GetRound(i).Enemies).OfType<CHeroTransportData>().Sum(enemy =>
        {
            var hero = CGameValuesConfig.Heroes.GetHeroConfig(enemy.Id);
            return CHeroesConfig.GetHeroPower(
                hero.GetHealth(enemy.Level), hero.GetSpeed(enemy.Level), hero.GetDamage(enemy.Level), hero.GetCritChance(enemy.Level),
                hero.GetCritDamage(enemy.Level), hero.GetDefense(enemy.Level), hero.GetAccuracy(enemy.Level), hero.GetResistance(enemy.Level),
                hero.Rarity, debuffRating: 0);
        });
}
