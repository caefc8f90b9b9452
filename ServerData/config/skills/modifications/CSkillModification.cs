namespace ServerData;

/// <summary>What a skill does beyond its kind: when it happens, and the first condition or effect of it.</summary>
public class CSkillModification(EModificationTrigger trigger, CSkillModificationPart part)
{
    public EModificationTrigger Trigger { get; } = trigger;
    public CSkillModificationPart Part { get; } = part;

    public float BuffRating => Part.BuffRating;
    public float DebuffRating => Part.DebuffRating;

    /// <summary>The buffs that a skill's description shows, in a new list.</summary>
    public List<EBuffId> GetBuffs()
    {
        var buffs = new List<EBuffId>();
        Part.FillBuffList(buffs);
        return buffs;
    }
}
