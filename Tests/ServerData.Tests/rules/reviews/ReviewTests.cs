/*
 * Checks which moments of play trigger a review question. The theory puts the same played stage to
 * three shared configurations, and each has to give its own answer for it. The fact works on a
 * CCustomReviewsConfig of its own, fills it step by step and reads the complaints about repeated
 * entries from a TestLog.
 */
using static ServerData.ECampaignDifficultyId;
using static ServerData.EGameMode;

namespace ServerData.Tests;

public class ReviewTests
{
    [Theory]
    [InlineData(Campaign, Normal, 1, 9, EReviewScreeningPlacement.AfterAct1, false, false)]
    [InlineData(Campaign, Normal, 1, 8, EReviewScreeningPlacement.None, false, false)]
    [InlineData(Campaign, Hard, 3, 9, EReviewScreeningPlacement.AfterAct3Hard, false, false)]
    [InlineData(Campaign, Hard, 1, 9, EReviewScreeningPlacement.None, false, false)]
    [InlineData(Campaign, Normal, 2, 3, EReviewScreeningPlacement.None, true, false)]
    [InlineData(Campaign, Normal, 3, 4, EReviewScreeningPlacement.None, false, true)]
    [InlineData(Campaign, Hell, 1, 4, EReviewScreeningPlacement.None, false, true)]
    [InlineData(ItemDungeons, Normal, 1, 9, EReviewScreeningPlacement.None, false, false)]
    [InlineData(Arena, Normal, 1, 9, EReviewScreeningPlacement.None, false, false)]
    public void A_stage_may_end_with_a_question(
        EGameMode mode, ECampaignDifficultyId difficulty, int chapter, int stage, EReviewScreeningPlacement placement, bool native, bool custom)
    {
        // The returned flag and the placement have to agree: normal stage 1-9 gives true with
        // AfterAct1, stage 1-8 gives false with None.
        Assert.Equal(placement != EReviewScreeningPlacement.None, CGameValuesConfig.ReviewScreenings.IsReviewTriggeredByPlayedStage(mode, difficulty, chapter, stage, out var found));
        Assert.Equal(placement, found);
        Assert.Equal(native, CGameValuesConfig.NativeReviews.IsReviewTriggeredByPlayedStage(mode, difficulty, chapter, stage));
        Assert.Equal(custom, CGameValuesConfig.CutomReviews.IsReviewTriggeredByPlayedStage(mode, difficulty, chapter, stage));
    }

    [Fact]
    public void A_moment_is_listed_once()
    {
        using var log = new TestLog();
        var reviews = new CCustomReviewsConfig();
        // A new configuration already holds this pair before anything is added. The scroll comes
        // first and the hero second, so an epic scroll with an epic hero is another key.
        Assert.True(reviews.IsReviewTriggeredBySummoning(EScrollRarity.Rare, EHeroRarity.Epic));
        Assert.False(reviews.IsReviewTriggeredBySummoning(EScrollRarity.Epic, EHeroRarity.Epic));

        reviews.AddMissionReviews(4);
        reviews.AddDungeonReviews(EItemDungeonId.Dungeon1, 2, 3);
        // Dungeon1 is asked for as chapter 1 of the item dungeons, and stage 3 is one of the two
        // just added.
        Assert.True(reviews.IsReviewTriggeredByMission(4) && reviews.IsReviewTriggeredByPlayedStage(ItemDungeons, default, 1, 3));

        // Each of these four calls repeats a key. Mission 4 and Dungeon1 come from above, the
        // other two from the constructor. The dungeon alone is the key, so the new stage 5 does
        // not help.
        reviews.AddMissionReviews(4);
        reviews.AddDungeonReviews(EItemDungeonId.Dungeon1, 5);
        reviews.AddSummoningReviews(EScrollRarity.Rare, EHeroRarity.Epic);
        reviews.AddCampaignReviews(Hard, ECampaignChapterId.Chapter1, 1);

        Assert.Equal(
            [
                "CCustomReviewsConfig.missionReviews jiz obsahuje reviews pro missionIndex=4!",
                "CCustomReviewsConfig.dungeonReviews jiz obsahuje reviews pro itemDungeonId=Dungeon1!",
                "CCustomReviewsConfig.summoningReviews jiz obsahuje reviews pro scrollRarity_heroRarity=Rare_Epic!",
                "CCustomReviewsConfig.campaignReviews jiz obsahuje reviews pro difficulty_chapterId=Hard_Chapter1!",
            ],
            log.Lines);
    }
}
