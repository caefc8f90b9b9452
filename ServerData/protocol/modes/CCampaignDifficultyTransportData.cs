namespace ServerData;

/// <summary>Progress in one difficulty of the campaign.</summary>
public sealed class CCampaignDifficultyTransportData(
    ECampaignDifficultyId id, CDungeonTransportData[] chapters, CRewardTransportData[] starsRewards)
{
    public ECampaignDifficultyId Id { get; private set; } = id;
    public CDungeonTransportData[] Chapters { get; private set; } = chapters;

    /// <summary>One per tier, in tier order.</summary>
    public CRewardTransportData[] StarsRewards { get; private set; } = starsRewards;

    /// <summary>Null for a chapter without progress.</summary>
    public CDungeonTransportData? GetChapter(ECampaignChapterId chapterId) =>
        Array.Find(Chapters, chapter => chapter.Id == (int)chapterId);
}
