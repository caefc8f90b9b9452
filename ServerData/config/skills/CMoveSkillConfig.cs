namespace ServerData;

/// <summary>Every hero's step to another position.</summary>
public sealed class CMoveSkillConfig() : CModificationSkillConfig(ESkillId.Move, maxLevel: 1)
{
    public override float BuffRating => 0;
    public override float DebuffRating => 0;
}
