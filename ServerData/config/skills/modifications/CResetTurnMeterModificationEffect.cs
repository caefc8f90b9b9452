namespace ServerData;

/// <summary>Throws the targets back to the start of their wait for a turn.</summary>
public sealed class CResetTurnMeterModificationEffect(ERelativeTarget target) : CSkillModificationEffect
{
    public ERelativeTarget Target { get; } = target;
}
