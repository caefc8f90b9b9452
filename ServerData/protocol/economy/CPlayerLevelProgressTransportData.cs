/*
 * Holds the player's level and xp as given, and works neither out from the other.
 */
namespace ServerData;

/// <summary>The player's own level.</summary>
public sealed class CPlayerLevelProgressTransportData(int level, int xp)
{
    public int Level { get; private set; } = level;
    public int Xp { get; private set; } = xp;
}
