/*
 * Checks the campaign as the client keeps it: how stages, chapters and difficulties unlock, which
 * rewards wait to be claimed, how saved progress is loaded, where a run of fights starts and what
 * a fight pays. Each test takes the campaign from a fresh TestPlayer and goes down from difficulty
 * to chapter to stage. Progress is made either with Complete on single stages, in their order, or
 * by loading a whole state with SetupTransportData.
 */
using Client;
using ServerData;
using static ServerData.ECampaignChapterId;
using static ServerData.ECampaignDifficultyId;

namespace Scripts.Tests;

[Collection("Engine")]
public sealed class CampaignTests
{
    [Fact]
    public void Stages_chapters_and_difficulties_open_one_after_the_other()
    {
        using var player = new TestPlayer();
        var campaign = player.Client.GameModes.Campaign;
        var normal = campaign.GetDifficulty(Normal)!;
        var hard = campaign.GetDifficulty(Hard)!;
        var stages = normal.Chapters.Dungeons.SelectMany(chapter => chapter.Stages).ToArray();

        // The first stage is still open, so completing the second one has no effect. The loop
        // below can therefore start from nothing.
        stages[1].Complete(3, 40);
        Assert.False(stages[1].IsCompleted);
        for (var i = 0; i < stages.Length; i++)
        {
            // The checks run before Complete, so at step i exactly i stages are done. Chapter2
            // opens at i = 10, once the ten stages of Chapter1 are finished, while Hard stays shut
            // until the loop has ended.
            Assert.Equal(i >= 10, normal.Chapters.Get(Chapter2).IsUnlocked);
            Assert.False(hard.IsUnlocked || hard.Chapters.Get(Chapter1).IsUnlocked);
            Assert.True(stages[i].IsUnlocked);
            stages[i].Complete(3, 40);
        }

        Assert.True(normal.IsCompleted && hard.IsUnlocked && hard.Chapters.Get(Chapter1).IsUnlocked);
        Assert.False(hard.Chapters.Get(Chapter2).IsUnlocked);
        // Three stars for each of 70 stages.
        Assert.Equal(210, normal.Chapters.StarsCount);
        Assert.Same(hard, campaign.GetNextDifficulty(Normal));
        // At both ends of the difficulties, and after the last chapter, the answer is null, which
        // callers have to expect.
        Assert.Null(campaign.GetNextDifficulty(Hell));
        Assert.Null(campaign.GetPreviousDifficulty(Normal));
        Assert.Null(normal.Chapters.GetNextDungeon(Chapter7));
    }

    [Fact]
    public void What_can_be_claimed_is_counted_up_to_the_first_gap()
    {
        using var player = new TestPlayer();
        var campaign = player.Client.GameModes.Campaign;
        var normal = campaign.GetDifficulty(Normal)!;
        var stages = normal.Chapters.Get(Chapter1).Stages;
        var gifts = 0;
        foreach (var stage in stages)
        {
            stage.Complete(3, 40);
            gifts += stage.FirstTimeCompleteRewards.Length;
        }

        // Ten stages with three stars each make 30, so the tiers that ask for up to 30 stars can
        // be claimed.
        var tiers = normal.Chapters.RewardStars.Count(tier => tier.CountStars <= 30);
        // Without this check, rules with no gifts or tiers would let the counts below pass while
        // proving nothing.
        Assert.True(gifts > 0 && tiers > 0);
        Assert.Equal(gifts + tiers, campaign.GetCountAvailableRewards());

        normal.Chapters.RewardStars[0].Reward.Claim(player.Client, CAnalytics.ECurrencyChangedSource.CampaignStarsReward, null, null);
        Assert.Equal(gifts + tiers - 1, campaign.GetCountAvailableRewards());
        // The index counts from 0 and names the last tier that was reached. Claiming the first
        // tier lowers the number of rewards but does not move this index.
        Assert.Equal(tiers - 1, normal.Chapters.GetLastAvailableRewardIndex());
        Assert.Equal(3, normal.Chapters.Get(Chapter1).GetStarsCount());
        // The stars of a chapter are those of its weakest stage, neither sum nor average: nine
        // stages with 3 and one with 1 give 1. A worse result replaces the better one, which stays
        // readable in previousStarsCount.
        stages[4].Complete(1, 60);
        Assert.Equal((1, 3), (normal.Chapters.Get(Chapter1).GetStarsCount(), stages[4].previousStarsCount));
    }

    [Fact]
    public void Progress_comes_back_with_the_next_connection()
    {
        using var player = new TestPlayer(record => record.Wallet.Set(ECurrencyId.MultiBattle, 7));
        var progress = player.Client.GameModes.Campaign;
        var claimed = new CRewardTransportData(true);
        var finished = new CStageTransportData(completed: true, countStars: 2, fastestTime: 33, [claimed, claimed, claimed]);
        // Stars and time of a stage that is not completed are dropped, so this one must show up as
        // (false, 0, 0) below.
        var unfinished = new CStageTransportData(completed: false, countStars: 3, fastestTime: 1, [claimed]);

        // A server that knows more chapters, stages and gifts than this game must not stop it.
        var normal = new CCampaignDifficultyTransportData(Normal, [.. Enumerable.Range(1, 9).Select(Chapter)], [.. Enumerable.Repeat(claimed, 99)]);
        progress.SetupTransportData(new CCampaignTransportData(
            useAutoplay: true, speedIndex: 2, [normal], ECampaignDifficultyId.None, ECampaignChapterId.None, lastPlayedStageIndex: 1,
            multiBattleData: null, multiBattleSpeedIndex: 1));

        var chapter = progress.GetLastPlayedDungeon();
        // With None for difficulty and chapter the client falls back to the first of each, but it
        // keeps the stage index 1 that was sent.
        Assert.Equal((Normal, Chapter1, 1), (progress.LastPlayedDifficultyId, chapter.Id, progress.GetLastPlayedStage().Index));
        Assert.Equal([(true, 2, 33), (true, 2, 33), (false, 0, 0)], chapter.Stages.Take(3).Select(at => (at.IsCompleted, at.StarsCount, at.FastestTime)));
        Assert.Equal(0, progress.GetCountAvailableRewards());
        Assert.Equal(5, chapter.Heroes[0].HeroUid);
        Assert.Empty(chapter.MultiBattleHeroes);
        // No data for multiple battles was sent, so the client makes its own: the number of fights
        // comes from the 7 in the wallet, and stopping after a lost fight is switched on.
        Assert.Equal((7, true), (progress.MultiBattleData!.CountFights, progress.MultiBattleData.StopMultiBattleWhenYouLoseFight));

        CDungeonTransportData Chapter(int id) =>
            new(id, [finished, finished, .. Enumerable.Repeat(unfinished, 21)], [new CDungeonHeroTransportData(5, ECellType.Back)], null);
    }

    [Fact]
    public void A_run_of_fights_begins_where_the_last_one_did()
    {
        using var player = new TestPlayer();
        var modes = player.Client.GameModes;
        var data = modes.Campaign.MultiBattleData!;
        (data.LastPlayedCampaignChapterId, data.LastPlayedCampaignStageIndex) = (Chapter6, 3);
        // Chapter and stage were set without a difficulty. They are not used then, and the run
        // starts at the first stage of Chapter2 on Normal.
        Assert.Equal((Normal, Chapter2, 0), PlaceOf(data));

        data.SetLastPlayedCampaignStage(Hard, Chapter5, 7);
        // A place given in full is returned as it is, even though Hard is still locked for a new
        // player.
        Assert.Equal((Hard, Chapter5, 7), PlaceOf(data));
        Assert.Equal((EItemDungeonId.Dungeon1, 0), (data.GetLastPlayedItemDungeonStage(modes).Dungeon.Id, data.GetLastPlayedItemDungeonStage(modes).Stage.Index));

        // New settings for a run forget the remembered stage. The data is read from the campaign
        // again here, not from the variable above.
        modes.Campaign.SetMultiBattleValues(10, true, false, true);
        Assert.False(modes.Campaign.MultiBattleData!.HasLastPlayedCampaignStage);

        (ECampaignDifficultyId, ECampaignChapterId, int) PlaceOf(CMultiBattleData at)
        {
            var (difficulty, chapter, stage) = at.GetLastPlayedCampaignStage(modes);
            return (difficulty.Id, chapter.Id, stage.Index);
        }
    }

    [Fact]
    public void Fights_pay_what_the_server_draws_and_a_boss_counts_as_ten()
    {
        using var player = new TestPlayer();
        var stage = player.Client.GameModes.Campaign.GetDifficulty(Normal)!.Chapters.Get(Chapter1).Stages[9];
        Assert.Equal((16, 16), (stage.TotalCountEnemies, stage.GetCountEnemies()));

        // Client and rules draw with the same seed, 99, and the same result, enemy count and last
        // argument, 5. They agree only as long as both take their random numbers in the same
        // order, so a change to one draw has to be made in the other.
        player.Client.SetStageRewardsGenerationSeed(99);
        var rules = CGameValuesConfig.Campaign.GetDifficulty(Normal).Chapters.Get(Chapter1).GetStage(9);
        // Client and ServerData both have a CCurrencyReward, hence the full names. Cast throws if
        // a reward of another kind is drawn.
        var expected = rules.GetRandomRewards(EFightFinishType.Lose, 16, 5, 99).Cast<ServerData.CCurrencyReward>().Select(reward => reward.Currency);
        Assert.Equal(expected, stage.GetRewards(EFightFinishType.Lose, 16, 5).Cast<Client.CCurrencyReward>().Select(reward => reward.Currency));
    }
}
