namespace ServerData;

public sealed class CAnyBuffModificationCondition(
    bool hasDebuff,
    bool checkOnSource,
    CSkillModificationPart? successPart,
    CSkillModificationPart? failurePart = null) : CSkillModificationCondition(successPart, failurePart)
{
    /// <summary>Asks for a negative buff, otherwise for a positive one.</summary>
    public bool HasDebuff { get; } = hasDebuff;

    /// <summary>Asks the source, otherwise the target.</summary>
    public bool CheckOnSource { get; } = checkOnSource;
}
