namespace ServerData;

/// <summary>A quest that comes back after a day, a week or a month, or belongs to an event.</summary>
public abstract class CBaseQuestConfig<T>(T id, int count, IReward[] rewards, int minPlayerLevel, int maxPlayerLevel)
    : CTaskConfig<T>(id, count, rewards) where T : struct, Enum
{
    public int MinPlayerLevel { get; } = minPlayerLevel;
    public int MaxPlayerLevel { get; } = maxPlayerLevel;
}
