namespace ServerData;

public abstract class CSkillModificationEffect(bool ignoreOriginal = false) : CSkillModificationPart
{
    /// <summary>
    /// The effect takes the place of what it acts on: of the skill's own hit, heal or buff on the target, or of the hit,
    /// heal or buff of the effect around it.
    /// </summary>
    public bool IgnoreOriginal { get; init; } = ignoreOriginal;

    public override float BuffRating => 0;
    public override float DebuffRating => 0;
}
