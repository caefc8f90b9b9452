/*
 * Picks between its two parts by chance, which the skill tables write as a fraction such as 0.25f.
 */
namespace ServerData;

public sealed class CChanceModificationCondition(float chance, CSkillModificationPart? successPart, CSkillModificationPart? failurePart = null)
    : CSkillModificationCondition(successPart, failurePart)
{
    public float Chance { get; } = chance;
}
