/*
 * Builds the tutorial's chapters and stages from the game values, then loads saved progress into
 * them through Chapters. It shares the dungeon classes with the other modes but has no star
 * rewards and sends no analytics.
 */
using ServerData;

namespace Client;

/// <summary>The fight that new players begin with.</summary>
public sealed class CTutorial : CPlayerGameMode
{
    public CTutorial(IReward.Factory rewardFactory, CPlayer player)
    {
        var config = CGameValuesConfig.TutorialConfig.Chapters;
        var chapters = new CTutorialChapter[config.Count];
        for (var i = 0; i < chapters.Length; i++)
        {
            var stages = CStages.Build(config.Get(i), (CTutorialStage? previous, CStageConfig stage) => new CTutorialStage(stage, rewardFactory, previous, player));
            chapters[i] = new CTutorialChapter(config.Get(i), stages);
        }
        // The empty list means no star rewards, and SetupTransportData passes an empty list to
        // match.
        Chapters = new CDungeons<ETutorialChapterId, CTutorialChapter>(chapters, []);
    }

    public CDungeons<ETutorialChapterId, CTutorialChapter> Chapters { get; }

    public void SetupTransportData(CTutorialTransportData data) => Chapters.SetupTransportData(data.Chapters, []);
}

public sealed class CTutorialChapter(CTutorialChapterConfig config, CTutorialStage[] stages) : CDungeon(config, stages)
{
    public new CTutorialChapterConfig Config => (CTutorialChapterConfig)base.Config;
    /// <summary>
    /// Hides the base property to give the exact type; the cast relies on the constructor accepting
    /// only CTutorialStage arrays.
    /// </summary>
    public new CTutorialStage[] Stages => (CTutorialStage[])base.Stages;
    public ETutorialChapterId Id => Config.Id;
    public override int IntId => (int)Id;
    public override bool IsUnlocked => true;
}

public sealed class CTutorialStage(CStageConfig config, IReward.Factory rewardFactory, CTutorialStage? previousStage, CPlayer player)
    : CFixedStage(config, rewardFactory, previousStage, null, player)
{
    /// <summary>
    /// Does nothing, as the base class was given null for analytics.
    /// </summary>
    public override void SendAvailableProgressRewardToAnalytics()
    {
    }
}
