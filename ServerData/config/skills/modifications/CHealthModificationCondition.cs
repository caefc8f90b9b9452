namespace ServerData;

/// <summary>Compares the remaining part of somebody's health with a limit. Exactly at the limit it fails.</summary>
public sealed class CHealthModificationCondition(
    float healthCoef,
    bool checkOver,
    bool checkSource,
    CSkillModificationPart? successPart,
    CSkillModificationPart? failurePart = null) : CSkillModificationCondition(successPart, failurePart)
{
    public float HealthCoef { get; } = healthCoef;

    /// <summary>Asks for more health than the limit, otherwise for less.</summary>
    public bool CheckOver { get; } = checkOver;

    /// <summary>Asks the source, otherwise the target.</summary>
    public bool CheckSource { get; } = checkSource;
}
