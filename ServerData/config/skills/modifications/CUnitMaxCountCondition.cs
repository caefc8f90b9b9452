namespace ServerData;

/// <summary>Passes as long as nobody of a team is dead.</summary>
public sealed class CUnitMaxCountCondition(bool checkOnEnemy, CSkillModificationPart? successPart, CSkillModificationPart? failurePart = null)
    : CSkillModificationCondition(successPart, failurePart)
{
    /// <summary>Looks at the enemy team, otherwise at the team of the skill's owner.</summary>
    public bool CheckOnEnemy { get; } = checkOnEnemy;
}
