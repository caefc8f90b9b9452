/*
 * Names the side that a skill aims at, seen from its user.
 */
namespace Client;

public enum ETargetType
{
    None = 0,
    Self = 1,
    Ally = 2,
    Enemy = 3,
}
