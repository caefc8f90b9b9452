namespace ServerData;

/// <summary>One run through the campaign: the same chapters as in the others, with stronger enemies.</summary>
public sealed class CCampaignDifficultyConfig(
    ECampaignDifficultyId id, CDungeonsConfig<ECampaignChapterId, CCampaignChapterConfig> chapters)
{
    public ECampaignDifficultyId Id { get; } = id;
    public CDungeonsConfig<ECampaignChapterId, CCampaignChapterConfig> Chapters { get; } = chapters;
}
