/*
 * Describes one fight inside CEndFightHitRequest: where it took place, how it ended and who
 * fought. GameMode tells which of the place ids count. HeroUids and IsAliveHeroes are read by the
 * same index, so the caller must give both the same length and order: with uids 7, -1, 9, the
 * flags at 0 and 2 belong to heroes 7 and 9.
 */
namespace ServerData;

/// <summary>How a fight went. The ids of other game modes than its own are none.</summary>
public sealed class CFightResultInfoTransportData(
    EGameMode gameMode, EItemDungeonId itemDungeonId, ECampaignDifficultyId difficultyId, ECampaignChapterId chapterId,
    ETutorialChapterId tutorialChapterId, int stageIndex, EFightFinishType finishType, int[] heroUids,
    bool useAutoplay, int speedIndex, bool[] isAliveHeroes, int countDeadEnemies, int countAllEnemies, int stageTime)
{
    /// <summary>
    /// Both arrays are null after this, not empty, so set them before the result is read.
    /// </summary>
    public CFightResultInfoTransportData()
        : this(default, default, default, default, default, 0, default, null!, false, 0, null!, 0, 0, 0)
    {
    }

    public EGameMode GameMode { get; private set; } = gameMode;
    public EItemDungeonId ItemDungeonId { get; private set; } = itemDungeonId;
    public ECampaignDifficultyId DifficultyId { get; private set; } = difficultyId;
    public ECampaignChapterId ChapterId { get; private set; } = chapterId;
    public ETutorialChapterId TutorialChapterId { get; private set; } = tutorialChapterId;
    public int StageIndex { get; private set; } = stageIndex;
    public EFightFinishType FinishType { get; private set; } = finishType;

    /// <summary>One per cell of the party; -1 for an empty one.</summary>
    public int[] HeroUids { get; private set; } = heroUids;

    public bool UseAutoplay { get; private set; } = useAutoplay;
    public int SpeedIndex { get; private set; } = speedIndex;

    /// <summary>Parallel to the uids.</summary>
    public bool[] IsAliveHeroes { get; private set; } = isAliveHeroes;

    /// <summary>
    /// This count, the total and the stage time are three ints in a row in the constructor, so a
    /// swapped pair still compiles.
    /// </summary>
    public int CountDeadEnemies { get; private set; } = countDeadEnemies;
    public int CountAllEnemies { get; private set; } = countAllEnemies;

    /// <summary>In whole seconds.</summary>
    public int StageTime { get; private set; } = stageTime;
}
