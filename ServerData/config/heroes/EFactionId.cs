/*
 * Lists five factions; None is 0, so an unset field holds it.
 */
namespace ServerData;

public enum EFactionId
{
    None = 0,
    Human = 1,
    Elf = 2,
    Undead = 3,
    Demon = 4,
    Monster = 5,
}
