namespace Client;

/// <summary>What skills have in common that bring somebody to another place.</summary>
public abstract class CMoveSkillConfig<T> : CUsableSkillConfig<T> where T : ServerData.CSkillConfig
{
    public override bool HasMoreTargets => false;
}
