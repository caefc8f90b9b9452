namespace Client;

/// <summary>Effects that every fight can show, whoever fights.</summary>
public enum ECommonVisualEffect
{
    None = 0,
    Damage = 1,
    Heal = 2,
    ApplyBuff = 3,
    ApplyDebuff = 4,
    RemoveBuff = 5,
    ReflectBuff = 6,
    Revive = 7,
    ExtraTurn = 8,
    IgnoreBuff = 9,
    RemoveDebuff = 10,
}
