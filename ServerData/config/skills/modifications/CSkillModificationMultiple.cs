/*
 * Lets one trigger or one branch of a condition, which hold a single part, do several things.
 */
namespace ServerData;

/// <summary>Several parts, one after the other.</summary>
public sealed class CSkillModificationMultiple(CSkillModificationPart[] parts) : CSkillModificationPart
{
    public CSkillModificationPart[] Parts { get; } = parts;

    /// <summary>
    /// Parts do not exclude each other as a condition's branches do, so ratings add up; an empty
    /// array gives 0.
    /// </summary>
    public override float BuffRating => Parts.Sum(part => part.BuffRating);
    public override float DebuffRating => Parts.Sum(part => part.DebuffRating);
}
