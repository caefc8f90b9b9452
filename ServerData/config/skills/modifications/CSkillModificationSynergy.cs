namespace ServerData;

/// <summary>A modification that acts only towards one certain hero, if that hero is among the given fighters.</summary>
public sealed class CSkillModificationSynergy(EHeroId hero, ERelativeTarget target, EModificationTrigger trigger, CSkillModificationPart part)
    : CSkillModification(trigger, part)
{
    public EHeroId Hero { get; } = hero;
    public ERelativeTarget Target { get; } = target;
}
