namespace ServerData;

/// <summary>Passes the buff that is being applied on to others.</summary>
public sealed class CReapplyBuffModificationEffect(ERelativeTarget target) : CSkillModificationEffect
{
    /// <summary>Seen from the buff's caster and receiver.</summary>
    public ERelativeTarget Target { get; } = target;
}
