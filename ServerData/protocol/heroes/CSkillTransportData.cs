namespace ServerData;

/// <summary>One skill of a hero.</summary>
public sealed class CSkillTransportData(ESkillId id, int level)
{
    public ESkillId Id { get; private set; } = id;
    public int Level { get; private set; } = level;
}
