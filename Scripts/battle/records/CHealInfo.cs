namespace Client;

/// <param name="healPower">The part of the target's greatest health.</param>
public sealed class CHealInfo(CGameAgent? source, CGameAgent target, float healPower) : CInfo(source, target)
{
    public float HealPower { get; } = healPower;

    /// <summary>The health that came back; what went over the top does not count.</summary>
    public float Healed { get; set; }
}
