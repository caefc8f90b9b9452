namespace ServerData;

public sealed class CCleanseModificationEffect(ERelativeTarget target, bool removeDebuff, int removeCount) : CSkillModificationEffect
{
    public ERelativeTarget Target { get; } = target;

    /// <summary>Removes negative buffs, otherwise positive ones.</summary>
    public bool RemoveDebuff { get; } = removeDebuff;

    /// <summary>At most so many from each target.</summary>
    public int RemoveCount { get; } = removeCount;
}
