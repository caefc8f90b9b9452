namespace ServerData;

/// <summary>Acts on the whole team as long as its owner stands.</summary>
public abstract class CAuraSkillConfig(ESkillId skillId) : CSkillConfig(skillId, maxLevel: 1)
{
    public override float BuffRating => 0;
    public override float DebuffRating => 0;
}
