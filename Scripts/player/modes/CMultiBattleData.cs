/*
 * Keeps the settings for fights in a row, together with one remembered stage in the campaign and
 * one in the item dungeons. The setters store only ids and indexes, and the two getters look up
 * the objects in CPlayerGameModes when asked, falling back to the defaults while the id is None.
 * CPlayerGameMode.SetMultiBattleValues replaces the whole object, so new settings also forget both
 * remembered stages.
 */
using ServerData;

namespace Client;

/// <summary>How the player last let fights run in a row, and on which stage.</summary>
public sealed class CMultiBattleData(
    int countFights, bool useCrystalsToAutoRefillEnergy, bool stopMultiBattleWhenYouLoseFight, bool stopMultiBattleWhenAllHeroesReachMaxLevel)
{
    /// <summary>
    /// This and the next two constants are used as one set, so the chapter must exist in this
    /// difficulty and the stage in that chapter.
    /// </summary>
    public const ECampaignDifficultyId DefaultPlayedCampaignDifficultyId = ECampaignDifficultyId.Normal;
    public const ECampaignChapterId DefaultPlayedCampaignChapterId = ECampaignChapterId.Chapter2;
    public const int DefaultPlayedCampaignStageIndex = 0;
    public const EItemDungeonId DefaultPlayedItemDungeonId = EItemDungeonId.Dungeon1;
    public const int DefaultPlayedItemDungeonStageIndex = 0;

    public int CountFights { get; set; } = countFights;
    public bool UseCrystalsToAutoRefillEnergy { get; set; } = useCrystalsToAutoRefillEnergy;
    public bool StopMultiBattleWhenYouLoseFight { get; set; } = stopMultiBattleWhenYouLoseFight;
    public bool StopMultiBattleWhenAllHeroesReachMaxLevel { get; set; } = stopMultiBattleWhenAllHeroesReachMaxLevel;

    /// <summary>None before the first such run. The chapter and the stage mean something only with it.</summary>
    public ECampaignDifficultyId LastPlayedCampaignDifficulty { get; set; }

    public ECampaignChapterId LastPlayedCampaignChapterId { get; set; }
    public int LastPlayedCampaignStageIndex { get; set; }

    /// <summary>None before the first such run. The stage means something only with it.</summary>
    public EItemDungeonId LastPlayedItemDungeonId { get; set; }

    public int LastPlayedItemDungeonStageIndex { get; set; }

    public bool HasLastPlayedCampaignStage => LastPlayedCampaignDifficulty != ECampaignDifficultyId.None;
    public bool HasLastPlayedItemDungeonStage => LastPlayedItemDungeonId != EItemDungeonId.None;

    /// <summary>
    /// Sets the three values together, since a chapter and an index point to a stage only within
    /// their own difficulty.
    /// </summary>
    public void SetLastPlayedCampaignStage(ECampaignDifficultyId difficultyId, ECampaignChapterId campaignChapterId, int stageIndex) =>
        (LastPlayedCampaignDifficulty, LastPlayedCampaignChapterId, LastPlayedCampaignStageIndex) = (difficultyId, campaignChapterId, stageIndex);

    public void SetLastPlayedItemDungeonStage(EItemDungeonId itemDungeonId, int stageIndex) =>
        (LastPlayedItemDungeonId, LastPlayedItemDungeonStageIndex) = (itemDungeonId, stageIndex);

    public (CCampaignDifficulty Difficulty, CCampaignChapter Chapter, CCampaignStage Stage) GetLastPlayedCampaignStage(CPlayerGameModes gameModes)
    {
        // Takes either all remembered values or all defaults, never a mixture. With difficulty
        // None and a stored index of 4, the result is still Normal, Chapter2, stage 0.
        var (difficultyId, chapterId, stageIndex) = HasLastPlayedCampaignStage
            ? (LastPlayedCampaignDifficulty, LastPlayedCampaignChapterId, LastPlayedCampaignStageIndex)
            : (DefaultPlayedCampaignDifficultyId, DefaultPlayedCampaignChapterId, DefaultPlayedCampaignStageIndex);
        // The campaign must have this difficulty, because the next line reads its chapters without
        // a check.
        var difficulty = gameModes.Campaign.GetDifficulty(difficultyId)!;
        var chapter = difficulty.Chapters.Get(chapterId);
        return (difficulty, chapter, chapter.Stages[stageIndex]);
    }

    public (CItemDungeon Dungeon, CDungeonStage Stage) GetLastPlayedItemDungeonStage(CPlayerGameModes gameModes)
    {
        var (dungeonId, stageIndex) = HasLastPlayedItemDungeonStage
            ? (LastPlayedItemDungeonId, LastPlayedItemDungeonStageIndex)
            : (DefaultPlayedItemDungeonId, DefaultPlayedItemDungeonStageIndex);
        var dungeon = gameModes.ItemDungeons.Dungeons.Get(dungeonId);
        // The index counts from 0 and must lie within this dungeon's stages.
        return (dungeon, dungeon.Stages[stageIndex]);
    }
}
