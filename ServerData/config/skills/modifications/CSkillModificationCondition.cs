namespace ServerData;

/// <summary>Goes on with one part or the other. A missing part does nothing.</summary>
public abstract class CSkillModificationCondition(CSkillModificationPart? successPart, CSkillModificationPart? failurePart = null) : CSkillModificationPart
{
    public CSkillModificationPart? SuccessPart { get; } = successPart;
    public CSkillModificationPart? FailurePart { get; } = failurePart;

    // Only one of the two can happen, and the first is what the skill is meant for.
    public override float BuffRating => (SuccessPart ?? FailurePart)?.BuffRating ?? 0;
    public override float DebuffRating => (SuccessPart ?? FailurePart)?.DebuffRating ?? 0;

    public override void FillBuffList(List<EBuffId> list)
    {
        SuccessPart?.FillBuffList(list);
        FailurePart?.FillBuffList(list);
    }
}
