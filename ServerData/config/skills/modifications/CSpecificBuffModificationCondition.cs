namespace ServerData;

public sealed class CSpecificBuffModificationCondition(
    EBuffId[] buffs,
    bool checkSource,
    bool checkAll,
    CSkillModificationPart? successPart,
    CSkillModificationPart? failurePart = null) : CSkillModificationCondition(successPart, failurePart)
{
    public CSpecificBuffModificationCondition(EBuffId buff, CSkillModificationPart? successPart)
        : this(buff, checkSource: false, successPart)
    {
    }

    public CSpecificBuffModificationCondition(EBuffId buff, bool checkSource, CSkillModificationPart? successPart)
        : this([buff], checkSource, checkAll: false, successPart)
    {
    }

    public EBuffId[] Buffs { get; } = buffs;

    /// <summary>Asks the source, otherwise the target.</summary>
    public bool CheckSource { get; } = checkSource;

    /// <summary>Asks for every buff of the list, otherwise for any of them.</summary>
    public bool CheckAll { get; } = checkAll;
}
