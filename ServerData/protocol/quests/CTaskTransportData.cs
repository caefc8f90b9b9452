namespace ServerData;

/// <summary>The state of a quest, a mission or a quest of the hero pass.</summary>
public sealed class CTaskTransportData(
    int id, int doneTasksCount, bool isClaimedRewards, bool isClaimedVideoRewards, string? stringId)
{
    public int Id { get; private set; } = id;

    /// <summary>Names a quest of the hero pass; null for others.</summary>
    public string? StringId { get; private set; } = stringId;

    public int DoneTasksCount { get; private set; } = doneTasksCount;
    public bool IsClaimedRewards { get; private set; } = isClaimedRewards;
    public bool IsClaimedVideoRewards { get; private set; } = isClaimedVideoRewards;
}
