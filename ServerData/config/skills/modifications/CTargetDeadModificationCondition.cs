/*
 * Chooses the success part if the target is dead, otherwise the failure part.
 */
namespace ServerData;

public sealed class CTargetDeadModificationCondition(CSkillModificationPart? successPart, CSkillModificationPart? failurePart = null)
    : CSkillModificationCondition(successPart, failurePart);
