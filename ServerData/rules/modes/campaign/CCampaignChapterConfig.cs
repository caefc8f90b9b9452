/*
 * Ties a campaign dungeon to its chapter id, which the reward setup reads back.
 */
namespace ServerData;

public sealed class CCampaignChapterConfig(CGameModeConfig gameMode, ECampaignChapterId id, ESceneId sceneId)
    : CDungeonConfig(gameMode, sceneId)
{
    public ECampaignChapterId Id { get; } = id;
}
