/*
 * Decides which attributes a place grants and whose hits get countered.
 */
namespace Client;

public enum EPositionBonus
{
    None = 0,
    Front = 1,
    Flank = 2,
    Middle = 3,
}
