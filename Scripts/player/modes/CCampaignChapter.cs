/*
 * Ties the dungeon and stage base classes to the campaign: the chapter adds its difficulty and the
 * rule for opening, the stage adds the reports to analytics. A stage reaches its difficulty
 * through its chapter, so both links must be set before a victory is noted.
 */
using ServerData;

namespace Client;

/// <summary>A chapter of the campaign. It opens once the one before it is completed.</summary>
public sealed class CCampaignChapter(ServerData.CCampaignChapterConfig config, CCampaignChapter? previousCampaignChapter, CCampaignStage[] stages)
    : CDungeon(config, stages)
{
    public new ServerData.CCampaignChapterConfig Config => (ServerData.CCampaignChapterConfig)base.Config;
    /// <summary>
    /// The cast holds because the constructor passes on the very array of campaign stages that it
    /// was given.
    /// </summary>
    public new CCampaignStage[] Stages => (CCampaignStage[])base.Stages;
    public ECampaignChapterId Id => Config.Id;
    public override int IntId => (int)Id;
    public CCampaignDifficulty Difficulty { get; private set; } = null!;
    public override bool IsUnlocked => Difficulty.IsUnlocked && (previousCampaignChapter?.IsCompleted ?? true);

    public void SetDifficulty(CCampaignDifficulty difficulty) => Difficulty = difficulty;

    /// <summary>
    /// Hides the base method, so a caller that holds a CDungeon still gets the comparison by
    /// position. This one needs at least one stage.
    /// </summary>
    public new bool IsLastStage(int stageIndex) => stageIndex == Stages[^1].Index;
}

public sealed class CCampaignStage(
    CStageConfig config, IReward.Factory rewardFactory, CCampaignStage? previousStage, CAnalytics analytics, CPlayer player)
    : CFixedStage(config, rewardFactory, previousStage, analytics, player)
{
    public CCampaignChapter CampaignChapter => (CCampaignChapter)Dungeon;

    public override void Complete(int countStars, int timeSeconds)
    {
        var difficulty = CampaignChapter.Difficulty;
        // Read before the sum of stars is renewed, since the index rests on the stored sum. With
        // tiers at 10 and 20 stars, going from 9 to 12 moves it from -1 to 0 and reports the tier
        // of 10. If one victory passes several tiers, only the highest is reported.
        var before = difficulty.Chapters.GetLastAvailableRewardIndex();
        base.Complete(countStars, timeSeconds);
        difficulty.Chapters.UpdateStarsCount();

        var after = difficulty.Chapters.GetLastAvailableRewardIndex();
        if (after > before)
            Analytics!.StarsRewardAvailable(EGameMode.Campaign, difficulty.Id, difficulty.Chapters.RewardStars[after].CountStars);
    }

    public override void SendAvailableProgressRewardToAnalytics() =>
        Analytics!.ProgressRewardAvailable(EGameMode.Campaign, EItemDungeonId.None, CampaignChapter.Difficulty.Id, CampaignChapter.Id, Index);
}
