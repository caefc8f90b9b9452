namespace ServerData;

/// <summary>Passes for the one hit that takes the target below a part of its health. Does nothing for other events.</summary>
public sealed class CHealthChangeModificationCondition(float healthCoef, CSkillModificationPart? successPart, CSkillModificationPart? failurePart = null)
    : CSkillModificationCondition(successPart, failurePart)
{
    public float HealthCoef { get; init; } = healthCoef;
}
