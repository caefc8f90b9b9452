namespace ServerData;

/// <summary>Something that the player does a number of times for a reward.</summary>
public abstract class CTaskConfig<T>(T id, int count, IReward[] rewards) where T : struct, Enum
{
    public T Id { get; } = id;

    /// <summary>
    /// How often it must be done. 0 or less marks a quest about other quests: its real number depends on those that the
    /// player has.
    /// </summary>
    public int Count { get; } = count;

    public IReward[] Rewards { get; } = rewards;
}
