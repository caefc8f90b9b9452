/*
 * Gives one or more buffs to the fighters that Target picks out, and reports them to the skill's
 * ratings and buff list.
 */
namespace ServerData;

public sealed class CBuffModificationEffect(
    ERelativeTarget target,
    CBuffApplication[] buffApplications,
    CSkillModificationPart? infoPart = null,
    bool ignoreOriginal = false) : CSkillModificationEffectInfo(infoPart, ignoreOriginal)
{
    public CBuffModificationEffect(ERelativeTarget target, CBuffApplication buffApplication, bool ignoreOriginal = false)
        : this(target, [buffApplication], infoPart: null, ignoreOriginal)
    {
    }

    public CBuffModificationEffect(ERelativeTarget target, CBuffApplication buffApplication, CSkillModificationPart infoPart)
        : this(target, [buffApplication], infoPart)
    {
    }

    public ERelativeTarget Target { get; } = target;
    public CBuffApplication[] BuffApplications { get; } = buffApplications;

    /// <summary>
    /// Each buff counts as 1 either here or in DebuffRating, whatever its power: two debuffs and
    /// one boon give 1 here and 2 there. What InfoPart might give is not counted.
    /// </summary>
    public override float BuffRating => BuffApplications.Sum(buff => buff.BuffRating);
    public override float DebuffRating => BuffApplications.Sum(buff => buff.DebuffRating);

    /// <summary>
    /// Appends to the caller's list, keeping what is in it and any duplicates.
    /// </summary>
    public override void FillBuffList(List<EBuffId> list) => list.AddRange(BuffApplications.Select(buff => buff.BuffId));
}
