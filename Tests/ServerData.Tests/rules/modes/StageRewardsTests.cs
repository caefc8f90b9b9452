/*
 * Checks what a finished fight pays and how many stars it earns. The draw is compared with a
 * second Random of the same seed, so the test fixes not just the amounts but also how many random
 * numbers are taken and in which order. Draw, at the end, runs the same campaign stage with 15
 * enemies and a chosen number of dead ones.
 */
using static ServerData.ECurrencyId;

namespace ServerData.Tests;

public class StageRewardsTests
{
    /// <summary>
    /// Its total index is 3 * 70 + 6 * 10 + 5 = 275, the number from which the expected worth is
    /// computed below; the two must change together.
    /// </summary>
    private static readonly CStageConfig CampaignStage =
        CGameValuesConfig.Campaign.GetDifficulty(ECampaignDifficultyId.Hell).Chapters.Get(ECampaignChapterId.Chapter7).GetStage(5);

    [Fact]
    public void Every_pool_takes_one_number_and_the_third_decides_about_the_scroll()
    {
        // What the stage is worth: level 86 is 85.5 before it is cut off.
        var hc = (CGameValuesConfig.Campaign.StageEnemyLevelValueConfig.LevelValue(275) - 1) * 0.016f + 0.2f;
        var scrollWeight = hc * 0.173f * 0.89f * 1_000_000;
        // Both weights are cut to whole numbers before they are added, so the sum can fall just
        // short of a million. Using the round number instead could shift some draws.
        var sum = (int)scrollWeight + (int)(1_000_000 - scrollWeight);

        var scrolls = 0;
        for (var seed = 0; seed < 1000; seed++)
        {
            var platform = new Random(seed);
            // The first two pools hold a single entry, so the result is 0 anyway, but each call
            // still moves the generator on. Without them the scroll would be decided by the wrong
            // number.
            platform.Next(0, 1);
            platform.Next(0, 1);
            var expectsScroll = platform.Next(0, sum) < (int)scrollWeight;

            var rewards = Draw(EFightFinishType.Win, seed);

            Assert.Equal(expectsScroll ? [HeroXp, Gold, ScrollCommon] : [HeroXp, Gold], rewards.Select(reward => reward.Id));
            Assert.Equal(((int)(hc * 0.494f * 10_000), (int)(hc * 0.333f * 10_000)), (rewards[0].Value, rewards[1].Value));
            scrolls += expectsScroll ? 1 : 0;
        }
        // The worth is about 84.5 * 0.016 + 0.2 = 1.55, which makes the chance of a scroll about
        // 0.24, or some 240 in 1000 seeds.
        Assert.InRange(scrolls, 200, 300);
    }

    [Fact]
    public void A_lost_fight_pays_for_the_fallen_enemies_but_never_a_part_of_a_scroll()
    {
        var won = Draw(EFightFinishType.Win, 1);
        var lost = Draw(EFightFinishType.Lose, 1, dead: 5);
        // Five of fifteen enemies pay a third, cut to a whole number.
        Assert.Equal([(int)(won[0].Value * (5 / 15f)), (int)(won[1].Value * (5 / 15f))], lost.Take(2).Select(reward => reward.Value));

        // For a scroll the share lowers the chance and not the amount, so about 80 of 1000 seeds
        // give one, and it is a whole one.
        var scrolls = Enumerable.Range(0, 1000).SelectMany(seed => Draw(EFightFinishType.Leave, seed, dead: 5)).Where(reward => reward.Id == ScrollCommon).ToList();
        Assert.InRange(scrolls.Count, 50, 110);     // a third as many as after victories
        Assert.All(scrolls, scroll => Assert.Equal(1, scroll.Value));

        // Nothing is still something: the player sees the zeros.
        Assert.Equal([new SCurrency(HeroXp, 0), new SCurrency(Gold, 0)], Draw(EFightFinishType.Lose, 1, dead: 0));
    }

    /// <summary>
    /// A uid of -1 is an empty place, and its false in the second array is no loss. Two heroes
    /// without losses earn 3 stars, three earn 2, any loss leaves 1 and a lost fight 0.
    /// </summary>
    [Theory]
    [InlineData(EFightFinishType.Win, new[] { 5, 9, -1 }, new[] { true, true, false }, 3)]
    [InlineData(EFightFinishType.Win, new[] { 5, 9, 12 }, new[] { true, true, true }, 2)]      // too many heroes for three stars
    [InlineData(EFightFinishType.Win, new[] { 5, 9, 12 }, new[] { true, false, true }, 1)]
    [InlineData(EFightFinishType.Lose, new[] { 5, -1, -1 }, new[] { true, false, false }, 0)]
    public void Few_heroes_without_losses_earn_the_most_stars(EFightFinishType finish, int[] uids, bool[] alive, int stars)
    {
        var result = new CFightResultInfoTransportData(
            default, default, default, default, default, 0, finish, uids, false, 0, alive, 0, 0, 0);

        Assert.Equal(stars, CGameValuesConfig.Campaign.GetFightStarsRating(result));
        Assert.Equal(stars, CGameValuesConfig.ItemDungeons.Dungeons.Get(0).GetFightStarsRating(result));
        // The same two numbers hold for all four cases, so neither mode looks at the result: the
        // tutorial gives 0 and the affinity dungeons 3, even after a defeat.
        Assert.Equal((0, 3), (CGameValuesConfig.TutorialConfig.GetFightStarsRating(result), CGameValuesConfig.AffinityDungeons.GetFightStarsRating(result)));
    }

    private static List<SCurrency> Draw(EFightFinishType finish, int seed, int dead = 15) =>
        [.. CampaignStage.GetRandomRewards(finish, 15, dead, seed).Cast<CCurrencyReward>().Select(reward => reward.Currency)];
}
