namespace ServerData;

/// <summary>Passes when at least so many of a team are dead.</summary>
public sealed class CDeadCountModificationCondition(
    int deadCount,
    bool checkOnEnemy,
    CSkillModificationPart? successPart,
    CSkillModificationPart? failurePart = null) : CSkillModificationCondition(successPart, failurePart)
{
    public int DeadCount { get; } = deadCount;

    /// <summary>Counts in the enemy team, otherwise in the team of the skill's owner.</summary>
    public bool CheckOnEnemy { get; } = checkOnEnemy;
}
