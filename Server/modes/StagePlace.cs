using ServerData;

namespace Server;

/// <summary>Names a stage of the campaign, of an item dungeon or of the tutorial. The dungeon's id belongs to its game mode.</summary>
public readonly record struct StagePlace(EGameMode GameMode, ECampaignDifficultyId DifficultyId, int DungeonId, int Index)
{
    public StagePlace(
        EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId,
        ETutorialChapterId tutorialChapterId, int index)
        : this(gameMode, gameMode == EGameMode.Campaign ? difficultyId : ECampaignDifficultyId.None, gameMode switch
        {
            EGameMode.Campaign => (int)chapterId,
            EGameMode.ItemDungeons => (int)itemDungeonId,
            EGameMode.Tutorial => (int)tutorialChapterId,
            _ => 0,
        }, index)
    {
    }

    /// <summary>Where the campaign begins.</summary>
    public static StagePlace First => new(EGameMode.Campaign, ECampaignDifficultyId.Normal, (int)ECampaignChapterId.Chapter1, 0);

    /// <summary>Under this name the progress in the dungeon is kept.</summary>
    public string Dungeon => $"{GameMode}.{DifficultyId}.{DungeonId}";

    public CDungeonConfig DungeonRules => GameMode switch
    {
        EGameMode.Campaign => CGameValuesConfig.Campaign.GetDifficulty(DifficultyId).Chapters.Get((ECampaignChapterId)DungeonId),
        EGameMode.ItemDungeons => CGameValuesConfig.ItemDungeons.Dungeons.Get((EItemDungeonId)DungeonId),
        EGameMode.Tutorial => CGameValuesConfig.TutorialConfig.Chapters.Get((ETutorialChapterId)DungeonId),
        _ => throw new Refusal($"{GameMode} has no fixed stages"),
    };

    public CStageConfig Rules => DungeonRules.GetStage(Index);

    /// <summary>A boss counts for ten enemies.</summary>
    public int CountEnemies
    {
        get
        {
            var stage = Rules;
            var enemies = Enumerable.Range(0, stage.RoundsCount).Sum(round => stage.GetRound(round).Enemies.Count(enemy => enemy != null));
            return stage.IsBossStage ? enemies + CFightConfig.CountBossEnemiesValue - 1 : enemies;
        }
    }
}
