namespace ServerData;

/// <summary>Lengthens the buff that is being applied.</summary>
public sealed class CExtendBuffModificationEffect(int durationIncrease) : CSkillModificationEffect
{
    public int DurationIncrease { get; } = durationIncrease;
}
