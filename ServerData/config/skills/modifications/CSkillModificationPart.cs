namespace ServerData;

/// <summary>A condition or an effect. Each belongs to one place of one skill.</summary>
public abstract class CSkillModificationPart
{
    /// <summary>How many positive buffs it can apply.</summary>
    public abstract float BuffRating { get; }

    /// <summary>How many negative buffs it can apply.</summary>
    public abstract float DebuffRating { get; }

    public virtual void FillBuffList(List<EBuffId> list)
    {
    }
}
