/*
 * Ties a dungeon, with its stages, to a tutorial chapter id.
 */
namespace ServerData;

public sealed class CTutorialChapterConfig(CGameModeConfig gameMode, ETutorialChapterId id, ESceneId sceneId)
    : CDungeonConfig(gameMode, sceneId)
{
    public ETutorialChapterId Id { get; } = id;
}
