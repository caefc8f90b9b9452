namespace ServerData;

/// <summary>A mission to win one given stage.</summary>
public abstract class CBaseCompleteStageProgressionQuestConfig<T>(
    T dungeonId, int stageIndex, EProgressionQuestType id, int count, IReward[] rewards, int countXp, int index,
    bool hasOverrideHint)
    : CProgressionQuestConfig(id, count, rewards, countXp, index, hasOverrideHint)
    where T : struct, Enum
{
    public T DungeonId { get; } = dungeonId;

    /// <summary>Counted from 0 inside the dungeon or chapter.</summary>
    public int StageIndex { get; } = stageIndex;
}
