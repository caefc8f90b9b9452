/*
 * Tells whether a skill wants the living, the dead or a place.
 */
namespace Client;

public enum ETargetSubtype
{
    None = 0,
    Dead = 1,
    Alive = 2,
    Position = 3,
}
