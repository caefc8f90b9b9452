/*
 * Keys the rows of CBuffsConfig, which has one for each value here except None.
 */
namespace ServerData;

public enum EBuffId
{
    None = 0,
    Bleed = 1,
    Weaken = 2,
    Glue = 3,
    ForcedMovement = 4,
    IncreaseDef = 5,
    DecreaseDef = 6,
    Plague = 7,
    IncreaseAcc = 8,
    DecreaseAcc = 9,
    IncreaseAtk = 10,
    DecreaseAtk = 11,
    IncreaseSpd = 12,
    DecreaseSpd = 13,
    Shield = 14,
    Stun = 15,
    HealBlock = 16,
    HealReduction = 17,
    ContinuousHeal = 18,
    Taunt = 19,
    Freeze = 20,
}
