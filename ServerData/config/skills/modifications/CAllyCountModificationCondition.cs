namespace ServerData;

/// <summary>Passes when exactly so many others of the team are alive.</summary>
public sealed class CAllyCountModificationCondition(
    int allyCount,
    bool checkOnEnemy,
    CSkillModificationPart? successPart,
    CSkillModificationPart? failurePart = null) : CSkillModificationCondition(successPart, failurePart)
{
    public int AllyCount { get; } = allyCount;

    /// <summary>Counts beside the target, otherwise beside the source.</summary>
    public bool CheckOnEnemy { get; } = checkOnEnemy;
}
