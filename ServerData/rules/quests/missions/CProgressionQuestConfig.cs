namespace ServerData;

/// <summary>A mission of the chain. Missions of one kind share their id; the index tells them apart.</summary>
public abstract class CProgressionQuestConfig(
    EProgressionQuestType id, int count, IReward[] rewards, int countXp, int index, bool hasOverrideHint)
    : CTaskConfig<EProgressionQuestType>(id, count, rewards)
{
    /// <summary>What the mission adds to the player's own experience.</summary>
    public int CountXp { get; } = countXp;

    /// <summary>The place in the chain, from 0.</summary>
    public int Index { get; } = index;

    /// <summary>The mission has a hint of its own in place of that of its kind.</summary>
    public bool HasOverrideHint { get; } = hasOverrideHint;
}
