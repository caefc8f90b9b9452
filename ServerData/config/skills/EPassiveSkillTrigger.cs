namespace ServerData;

/// <summary>The event of a fight that fires a passive skill.</summary>
public enum EPassiveSkillTrigger
{
    None = 0,
    DamageEvent = 1,
    HealEvent = 2,
    DeathEvent = 3,
    ReviveEvent = 4,
    ApplyBuffEvent = 5,
    ReceiveBuffEvent = 6,
    KillEvent = 7,
    DestroyBuffEvent = 8,
    AfterSkillUseEvent = 9,
}
