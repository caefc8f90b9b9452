/*
 * Names three fighting roles; None is 0, the value of an unset field.
 */
namespace ServerData;

public enum EHeroRole
{
    None = 0,
    DamageDealer = 1,
    Tank = 2,
    Support = 3,
}
